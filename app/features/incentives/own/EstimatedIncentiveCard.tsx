import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Ring } from '@/components/charts/Ring';
import { FittedText } from '@/components/FittedText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { formattedDateTime } from '@/core/utils/dates';
import { formatValue } from '../helpers';
import type { Incentive } from '../records';

interface Props {
  incentive: Incentive;
  isFinal: boolean;
  /** Opens the policy document. */
  handleReportNavigation: () => void;
}

const { incentiveIconGreen, incentiveIconBlue } = Images.incentives;

const SIZE = 80;

/** The total payout as a ring that is full at 100 %. */
export const EstimatedIncentiveCard = ({ incentive, isFinal, handleReportNavigation }: Props) => {
  const payout = formatValue(incentive.overallPayoutIncentive);
  const info = (
    <Touchable
      testID="policyButton"
      aria-label={getText('incentivePolicy')}
      hitSlop={14}
      onPress={handleReportNavigation}
    >
      <Image source={Images.olo_revamp.infoIcon} style={styles.info} />
    </Touchable>
  );
  return (
    <Card style={styles.row}>
      <View style={[styles.tint, isFinal && styles.finalTint]}>
        <Image
          source={isFinal ? incentiveIconGreen : incentiveIconBlue}
          resizeMode="contain"
          style={styles.icon}
        />
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <CText
            look="subtitle"
            textMessage={getText(isFinal ? 'finalIncentive' : 'estimatedIncentive')}
            style={styles.label}
          />
          {isFinal ? info : null}
        </View>
        {isFinal ? null : (
          <View style={styles.line}>
            <CText
              look="caption"
              textMessage={`${getText('asOf')} ${formattedDateTime(incentive.lastUpdatedOn, 'DD MMM YYYY')}`}
            />
            {info}
          </View>
        )}
      </View>
      <Ring
        isRound
        percent={payout}
        size={SIZE}
        width={5.2}
        color={isFinal ? colors.progressGreenColor : colors.themeColor}
        track={colors.dividerColor}
      >
        <FittedText
          look="subtitle"
          testID="overallPayout"
          textMessage={`${isFinal ? '' : '*'}${payout}%`}
        />
      </Ring>
    </Card>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  tint: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: colors.alphaBlue,
  },
  finalTint: { backgroundColor: colors.alphaGreenColor },
  icon: { width: 24, height: 24 },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1 },
  info: { width: 16, height: 16, tintColor: colors.themeColor },
});
