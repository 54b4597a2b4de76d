/*
 * Lists the stores behind one cancellation reason in a sheet, below a heading row and a row with
 * the sum. The data comes from the route: FilterCanellation passes the tapped reason and,
 * separately, the number of stores. Nothing is requested here, so the sheet shows the figures as
 * they were at the tap.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { BackSheet } from '@/components/sheets/BackSheet';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';

/** Returns to the figures. Only the arrow leads back to the list of reasons. */
const close = () => navigate(NAVIGATION.SALESDETAILS);

/** The stores with orders that were cancelled for a reason. */
export const CancelReasonStore = () => {
  // Without a reason the sheet still opens, with an empty title and the list's empty message. A
  // missing store count is written as "All (- stores)", while a count of 0 stays 0.
  const { reasonData = {}, totalStores } = useParams('CancelStores');
  // The second colour is the background of the sum row, so it has to change together with
  // styles.sum.
  const color = readable(colors.themeColor, colors.aliceBlue);
  return (
    <BackSheet title={reasonData.reasonName ?? ''} flexValue={0.5} onClose={close}>
      <View style={[styles.row, styles.headings]}>
        <CText look="caption" textMessage={getText('storeTxt')} />
        <CText look="caption" textMessage={getText('orders')} />
      </View>
      <View style={[styles.row, styles.sum]}>
        <CText look="strong" color={color} textMessage={`All (${totalStores ?? '-'} stores)`} />
        <CText look="strong" color={color} textMessage={reasonData.orders} />
      </View>
      <FlatList
        testID="renderFlatData"
        data={reasonData.relatedData}
        keyExtractor={(_, index) => String(index)}
        ListEmptyComponent={<NoDataAvailable message="No items avilable" />}
        renderItem={({ item }) => (
          <View style={[styles.row, styles.store]}>
            <View style={styles.names}>
              <CText look="strong" textMessage={item.storeId} />
              <CText look="caption" textMessage={item.storeAddress} numberOfLines={1} />
            </View>
            <CText look="strong" textMessage={item.orders} />
          </View>
        )}
      />
    </BackSheet>
  );
};

/**
 * The headings, the sum and the stores share the row style, which keeps their outer edges in line.
 * The names take the free width, so a long address is cut to one line before it can push out the
 * number of orders.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 20,
  },
  headings: { marginTop: 8, backgroundColor: colors.whiteFive },
  sum: { minHeight: 44, backgroundColor: colors.aliceBlue },
  store: { minHeight: 52, borderBottomWidth: 1, borderColor: colors.dividerColor },
  names: { flex: 1 },
});
