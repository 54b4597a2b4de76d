/*
 * Offers all cancellation reasons in a sheet with a search field. It reads them from the slice
 * field that CancellationDetails requests and sends no request itself. The search text is local
 * state that narrows the list on each render, and a tap hands the reason on to the sheet with its
 * stores.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { SearchBar } from '@/components/inputs/SearchBar';
import { FoundList } from '@/components/lists/FoundList';
import { BackSheet } from '@/components/sheets/BackSheet';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { useFields } from '@/state/hooks';
import { RefreshInfo } from '../cards/RefreshInfo';
import type { CancelReason } from '../records';

const Figure = ({ text }: { text?: string | number | null }) => (
  <CText
    look="strong"
    color={readable(colors.themeColor)}
    textMessage={text}
    style={styles.figure}
  />
);

/** All reasons for cancelled orders. A tap lists the stores. */
export const FilterCanellation = () => {
  // The title sits one level deeper than usual, because TopReasons navigates with a nested params
  // object.
  const { params } = useParams('FiterCancellation');
  const { cancelReasonsData } = useFields('cancelDetailsScreensState', 'cancelReasonsData');
  const [search, setSearch] = useState('');
  // The default replaces undefined only. A null from the server gets through, which is why the
  // filter below has its own fallback.
  const { totalStores, reasons = [] } = cancelReasonsData;
  // Stays empty for a blank search and for one without a match; in both cases the list below
  // receives all reasons. Reasons without a name are left out of the matches.
  const found = search.trim()
    ? (reasons ?? []).filter(({ reasonName }) => reasonName?.includes(search))
    : [];

  // The item holds the figures of its reason, while the number of stores belongs to the whole
  // answer and has to be passed along.
  const renderReason = ({ item }: { item: CancelReason }) => (
    <Card
      onPress={() => navigate(NAVIGATION.CANCELSTORES, { reasonData: item, totalStores })}
      style={styles.reason}
    >
      <CText look="body" textMessage={item.reasonName} numberOfLines={1} style={styles.name} />
      <Figure text={item.orders} />
      <Figure text={item.cancelledValue} />
    </Card>
  );

  return (
    <BackSheet
      title={params?.title ?? getText('cancellationReasons')}
      flexValue={0.5}
      closesForHome
    >
      <View testID="onSearchBar" style={styles.head}>
        <SearchBar searchBarLabel={getText('searchByReason')} onSearch={setSearch} />
        <RefreshInfo data={{ totalStores }} unit={` ${getText('storesSmall')}`} />
      </View>
      <FoundList
        search={search}
        testID="renderFlatData"
        data={found.length ? found : reasons}
        keyExtractor={(_, index) => String(index)}
        renderItem={renderReason}
        style={styles.list}
        contentContainerStyle={styles.reasons}
      />
    </BackSheet>
  );
};

/**
 * For the reasons, paddingBottom wins over paddingVertical, which leaves 4 above the first card
 * and 20 below the last.
 */
const styles = StyleSheet.create({
  head: { marginTop: 8, marginHorizontal: 20 },
  // Keeps the height of the sheet while people search.
  list: { flexBasis: 0, flexGrow: 1 },
  reasons: { gap: 8, paddingVertical: 4, paddingHorizontal: 20, paddingBottom: 20 },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48 },
  name: { flex: 1 },
  // Aligns the numbers in columns.
  figure: { minWidth: 48, textAlign: 'right' },
});
