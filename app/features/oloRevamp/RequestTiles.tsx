/*
 * Shows three tiles in a row, each with a count, an icon and a label, all built from one constant
 * table. The id of an entry links it to its number in the counts and also serves as React key and
 * as the stem of the test ids. A tap calls the entry's own function, which opens a tab.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, Images, readable } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { openTab } from './doors';
import type { SummaryCount } from './records';

const { offline, redCross, yellowClock, rightChevronRed, rightChevronYellow } = Images.olo_revamp;

/**
 * The ids must equal the field names of the counts, since the number is looked up by them. The
 * const assertion keeps them as literal types, so the compiler can check that lookup.
 */
const TILES = [
  {
    id: 'fullyOffline',
    label: getText('fullyOffline'),
    color: colors.red,
    icon: offline,
    chevron: rightChevronRed,
    // The filter is the same translated text as the label of the tile, not its id, so the tab has
    // to compare it with that text.
    open: () => openTab('oloYourStores', { filter: getText('fullyOffline') }),
  },
  {
    id: 'partiallyOffline',
    label: getText('partiallyOffline'),
    color: colors.red,
    icon: redCross,
    chevron: rightChevronRed,
    open: () => openTab('oloYourStores', { filter: getText('partiallyOffline') }),
  },
  {
    id: 'pendingRequest',
    label: getText('pendingReq'),
    color: colors.orangeGold,
    icon: yellowClock,
    chevron: rightChevronYellow,
    open: () => openTab('oloRequests'),
  },
] as const;

/** The numbers of offline stores and pending requests. A tap opens the list. */
export const RequestTiles = ({ counts }: { counts: SummaryCount['requests'] }) => (
  <View style={styles.row}>
    {TILES.map(({ id, label, color, icon, chevron, open }) => (
      <Card key={id} testID={`${id}Tile`} style={styles.tile} onPress={open}>
        <View style={styles.line}>
          <CText
            look="figure"
            testID={`${id}Count`}
            textMessage={counts?.[id]}
            style={styles.count}
          />
          <Image source={chevron} style={styles.icon} />
        </View>
        <View style={styles.line}>
          <Image source={icon} style={styles.icon} />
          <CText
            look="caption"
            color={readable(color)}
            textMessage={label}
            numberOfLines={2}
            style={styles.label}
          />
        </View>
      </Card>
    ))}
  </View>
);

/**
 * Tiles grow with the font scale but not below a height of 80: if the scaled value were 75, they
 * would still be 80 high.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  tile: {
    flex: 1,
    justifyContent: 'space-between',
    minHeight: Math.max(fontScaling(86), 80),
    padding: 10,
  },
  count: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 12, height: 12 },
  label: { flex: 1 },
});
