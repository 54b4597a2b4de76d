/*
 * Draws a ring that fills up to a percentage, with the number and its label in the centre. The
 * percentage arrives as text and is used twice: as a number for the gliding fill and as text for
 * the centre. With a target, the centre has three lines and a larger number; without one, it has
 * just the number and the label.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CText } from '@/components/CText';
import { Ring } from '@/components/charts/Ring';
import { useGlide } from '@/components/charts/useGlide';
import { FittedText } from '@/components/FittedText';
import { FontFamily } from '@/components/styles';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { fontScaling, wp } from '@/core/utils';

interface Props {
  /** From 0 to 100. Shown in the centre of the ring. */
  percent: string;
  /** The label of the percentage. */
  text: string;
  /** The target amount. */
  target?: string | number;
}

/** A ring that shows a percentage, such as the progress towards a target. */
export const CircularProgress = ({ percent, text, target }: Props) => {
  // Text that is not a number, such as "N/A", leaves the ring empty and is shown without a percent
  // sign; "72" fills it to 72 and reads "72%".
  const fill = useGlide(Number(percent) || 0);
  // Compares with undefined, so that a target of 0 still gets its line.
  const hasTarget = target !== undefined;
  return (
    <Ring percent={fill} size={wp(26)} width={7}>
      <View style={[styles.centre, !hasTarget && styles.inset]}>
        <FittedText
          textMessage={Number.isNaN(Number(percent)) ? percent : `${percent}%`}
          style={[styles.percent, hasTarget && styles.largePercent]}
        />
        {hasTarget ? (
          <>
            <FittedText style={[styles.detail, styles.target]}>
              {`${getText('of')} `}
              <Text style={styles.targetValue}>{target}</Text>
            </FittedText>
            <CText textMessage={text.toLowerCase()} style={styles.detail} />
          </>
        ) : (
          <CText textMessage={text} style={styles.description} />
        )}
      </View>
    </Ring>
  );
};

/**
 * The order in the style arrays matters: largePercent follows percent, so its size of 16 replaces
 * 12.
 */
const styles = StyleSheet.create({
  // Fits inside the ring.
  centre: { maxWidth: '86%' },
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
