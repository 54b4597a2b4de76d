import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';
import { shadows } from './styles';
import { Touchable, type TouchableProps } from './Touchable';

/** A white card with a soft shadow. With `onPress` it can be pressed as a whole. */
export const Card = ({ style, ...rest }: TouchableProps) => {
  const Box = rest.onPress ? Touchable : View;
  return <Box {...rest} style={[styles.card, style]} />;
};

const styles = StyleSheet.create({
  card: {
    ...shadows.revamp.small,
    padding: 12,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
});
