import type { ViewStyle } from 'react-native';
import { colors } from '@/core/theme';

/** The grey ground of figures that belong together, on a white card. */
export const box: ViewStyle = { padding: 10, borderRadius: 8, backgroundColor: colors.offGray };
