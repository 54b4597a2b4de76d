/*
 * Draws a ring that fills to a percentage and shows that percentage as text in its centre. The
 * value takes two ways: as a number it goes through useGlide, which animates the ring, and as
 * given it goes to the text, which shows the final value at once while the ring is still moving.
 * Below it stands the description or, with isDetails, the target and the progress text.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CText } from '@/components/CText';
import { FontFamily } from '@/components/styles';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { Ring } from './Ring';
import { useGlide } from './useGlide';

interface Props {
  /** 0 to 100; the ring fills to it and the centre shows it. */
  percent: number | string;
  /** Diameter. */
  size: number;
  /** Thickness of the ring. */
  width?: number;
  description?: string;
  /** Shows what the percentage is of, in place of the description. */
  isDetails?: boolean;
  /**
   * Stands after "of" and is used only with isDetails.
   */
  targetSales?: string | number;
  /**
   * Shown in lower case, only with isDetails; if it is missing or empty, "0" stands there.
   */
  textInProgress?: string;
}

export const CircularProgress = ({
  percent,
  size,
  width = 10,
  description,
  isDetails = false,
  targetSales = 0,
  textInProgress,
}: Props) => {
  // Text that is no number, such as "N/A", becomes NaN and then 0: the ring stays empty and the
  // centre shows the text without a percent sign. "45" fills the ring to 45 and reads "45%".
  const fill = useGlide(Number(percent) || 0);
  return (
    <Ring percent={fill} size={size} width={width}>
      <View style={[styles.centre, !isDetails && styles.inset]}>
        <CText
          textMessage={Number.isNaN(Number(percent)) ? String(percent) : `${percent}%`}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.percent, isDetails && styles.largePercent]}
        />
        {isDetails ? (
          <>
            <CText style={[styles.detail, styles.target]}>
              {'of '}
              <Text style={styles.targetValue}>{targetSales}</Text>
            </CText>
            <CText textMessage={textInProgress?.toLowerCase() || '0'} style={styles.detail} />
          </>
        ) : (
          <CText textMessage={description} style={styles.description} />
        )}
      </View>
    </Ring>
  );
};

const styles = StyleSheet.create({
  centre: { alignItems: 'center' },
  inset: { paddingHorizontal: 5 },
  percent: {
    color: colors.primary,
    fontSize: fontScaling(12),
    fontFamily: FontFamily.semiBold,
    textAlign: 'center',
  },
  largePercent: { fontSize: fontScaling(16) },
  description: {
    marginTop: 2.5,
    color: colors.grayVariant,
    fontSize: fontScaling(10),
    fontFamily: FontFamily.regular,
    textAlign: 'center',
  },
  detail: {
    color: colors.grayVariant,
    fontSize: fontScaling(8.5),
    lineHeight: 13,
    fontFamily: FontFamily.medium,
    textAlign: 'center',
  },
  target: { marginTop: 2 },
  targetValue: { color: colors.primary, fontFamily: FontFamily.semiBold },
});
