import type { ViewStyle } from 'react-native';
import { colors } from '@/core/theme';

/** The grey background of a group of figures on a white card. */
export const box: ViewStyle = { padding: 10, borderRadius: 8, backgroundColor: colors.offGray };
