import { StyleSheet } from 'react-native';

export const listStyles = StyleSheet.create({
  // Leaves space for the floating button below the last row.
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 100 },
});
