import { StyleSheet } from 'react-native';

export const listStyles = StyleSheet.create({
  // The last row can be scrolled clear of the floating button.
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 100 },
});
