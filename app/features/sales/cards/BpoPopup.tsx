/*
 * Shows the bill per order as an indented tree in a sheet. The rows arrive through the route, and
 * each row may hold further rows, which are drawn right below it by the same component.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import type { BpoRow } from '@/components/dashboards/records';
import { BackSheet } from '@/components/sheets/BackSheet';
import { AppConstants } from '@/core/constants';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';

/**
 * Calls itself for nested rows and ends at those without sectionData. The left padding grows by 16
 * per level: 12, 28, 44.
 */
const Rows = ({ rows, depth = 0 }: { rows: readonly BpoRow[]; depth?: number }) =>
  rows.map(({ title, score, sectionData }, index) => {
    // The sum is known only by its title, which has to equal the app's text for "overall" exactly;
    // otherwise the row loses its highlight.
    const isSum = title === getText('overall');
    const color = isSum ? readable(colors.themeColor) : undefined;
    // Rows with parts of their own are bold, like the sum. As for the score, 0 is written as "₹0",
    // and only a missing one leaves the place empty.
    const look = sectionData || isSum ? 'strong' : 'body';
    return (
      <View key={index}>
        <View style={[styles.row, { paddingLeft: 12 + 16 * depth }, isSum && styles.sum]}>
          <CText look={look} color={color} textMessage={title} style={styles.title} />
          <CText look={look} color={color} textMessage={score == null ? '' : `₹${score}`} />
        </View>
        {sectionData ? <Rows rows={sectionData} depth={depth + 1} /> : null}
      </View>
    );
  });

/** The bill per order for each part of the sales. */
export const BpoPopup = () => {
  const { relatedData = [] } = useParams('BpoPopup');
  return (
    <BackSheet title={getText('bpoFullText')} subtitle={AppConstants.ALLSTORES} flexValue={0.65}>
      <ScrollView contentContainerStyle={styles.rows}>
        <Rows rows={relatedData} />
      </ScrollView>
    </BackSheet>
  );
};

const styles = StyleSheet.create({
  rows: { paddingTop: 10, paddingHorizontal: 8, paddingBottom: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderColor: colors.dividerColor,
  },
  sum: { backgroundColor: colors.aliceBlue },
  title: { flex: 1 },
});
