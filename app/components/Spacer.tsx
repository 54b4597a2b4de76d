import { type DimensionValue, View } from 'react-native';
import { colors } from '@/core/theme';

interface Props {
  height?: number;
  width?: DimensionValue;
}

/** Vertical space between two blocks. */
export const Spacer = ({ height = 10, width = '100%' }: Props) => (
  <View style={{ height, width, backgroundColor: colors.blueishWhite }} />
);
