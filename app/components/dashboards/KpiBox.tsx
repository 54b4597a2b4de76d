import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Pill } from '@/components/Pill';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { colors } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { roundToZeroPosition } from '@/core/utils/figures';
import type { TrendGroup } from './records';
import { box } from './styles';

interface Props {
  label?: string | null;
  /** The share of the total, such as "23.6%". */
  share?: string | number | null;
  /** The hourly figures. A tap opens them. */
  relatedData?: TrendGroup | null;
  /** The kind of breakdown, such as "Channel". */
  headerTitle?: string;
  children: ReactNode;
}

/** A tile for one part of a total. */
export const KpiBox = ({ label, share, relatedData, headerTitle = '', children }: Props) => {
  const openTrend =
    relatedData &&
    (() =>
      navigate(NAVIGATION.HOURLYTRENDPOPUP, {
        rightDropDown: false,
        isOthers: true,
        relatedData,
        headerTitle,
      }));
  const Box = openTrend ? Touchable : View;
  return (
    <Box testID="kpiCard" onPress={openTrend} style={styles.card}>
      <View style={styles.head}>
        <CText look="strong" textMessage={label} numberOfLines={2} style={styles.label} />
        {isEmpty(share) ? null : (
          <Pill
            text={String(roundToZeroPosition(share) ?? '')}
            color={colors.themeColor}
            background={colors.aliceBlue}
            style={styles.share}
          />
        )}
      </View>
      {children}
    </Box>
  );
};

const styles = StyleSheet.create({
  card: { ...box, width: Math.max(fontScaling(160), 150) },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 6, minHeight: 36, marginBottom: 4 },
  label: { flex: 1 },
  share: { alignSelf: 'flex-start', minHeight: 24, paddingVertical: 1, paddingHorizontal: 8 },
});
