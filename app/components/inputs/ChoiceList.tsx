import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { type InPlace, Nothing } from '@/components/lists/Answer';
import { FoundList } from '@/components/lists/FoundList';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';
import type { Requested } from '@/state/useRequest';
import { Mark } from './Mark';

interface Props<Entry> extends InPlace {
  entries: readonly Entry[];
  /** The text by which they are filtered. */
  search?: string;
  /** The request that loads the entries. Shows its loader and its errors. */
  request?: Requested<unknown>;
  getLabel: (entry: Entry) => string;
  /** Shown below the label. */
  getHint?: (entry: Entry) => string;
  /** If set, radio buttons show the selected entry. */
  isChosen?: (entry: Entry) => boolean;
  /** Several entries can be selected. */
  isMulti?: boolean;
  /** Shows an arrow for entries that open a further step. */
  leadsOn?: (entry: Entry) => boolean;
  onChoose: (entry: Entry) => void;
  /** Shown below the last entry. */
  footer?: ReactElement;
  /** Highlights the selected row. */
  isTinted?: boolean;
  /** Test identifiers of the list and of its rows. */
  testIDs?: [list: string, row: string];
}

/** A list to select an entry from. */
export const ChoiceList = <Entry,>({
  entries,
  search,
  request,
  getLabel,
  getHint,
  isChosen,
  isMulti = false,
  leadsOn,
  onChoose,
  footer,
  isTinted = false,
  testIDs: [listID, rowID] = ['renderFlatData', 'radioCirclePressableTestId'],
  ...inPlace
}: Props<Entry>) => (
  <FoundList
    search={search}
    testID={listID}
    data={entries}
    // Some servers send duplicates.
    keyExtractor={(_, index) => String(index)}
    contentContainerStyle={styles.list}
    ListFooterComponent={footer}
    ListEmptyComponent={
      request ? (
        <Nothing request={request} {...inPlace} />
      ) : (
        <NoDataAvailable message={inPlace.emptyText} />
      )
    }
    renderItem={({ item, index }) => (
      <View testID="listIteTestId">
        <Touchable
          testID={rowID}
          role={isMulti ? 'checkbox' : isChosen ? 'radio' : 'button'}
          aria-checked={isChosen?.(item)}
          onPress={() => onChoose(item)}
          style={[
            styles.row,
            index > 0 && styles.divided,
            isTinted && isChosen?.(item) && styles.tinted,
          ]}
        >
          <View style={styles.texts}>
            <CText look="value" testID="listItemTextTestId" textMessage={getLabel(item)} />
            {getHint ? <CText look="hint" textMessage={getHint(item)} /> : null}
          </View>
          {leadsOn?.(item) ? (
            <Image source={Images.images.arrow.rightArrowNew} style={styles.arrow} />
          ) : null}
          {isChosen ? <Mark role="radio" isOn={isChosen(item)} testID="radioIconTestId" /> : null}
        </Touchable>
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingVertical: 8 },
  divided: { borderTopWidth: 1.5, borderColor: colors.platinumGrey },
  texts: { flex: 1 },
  // Extends to the edges of the sheet.
  tinted: { marginHorizontal: -20, paddingHorizontal: 20, backgroundColor: colors.cyanBlue },
  arrow: { width: 15, height: 18 },
});
