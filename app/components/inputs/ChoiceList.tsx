import type { ReactElement } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { type InPlace, Nothing } from '@/components/lists/Answer';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import type { Requested } from '@/state/useRequest';

const { checkRadio, unCheckRadio } = Images.images.button;

interface Props<Entry> extends InPlace {
  entries: readonly Entry[];
  /** What the entries come from: tells why there are none. */
  request?: Requested<unknown>;
  getLabel: (entry: Entry) => string;
  /** Below the label. */
  getHint?: (entry: Entry) => string;
  /** Where given, a radio button shows which entry holds. */
  isChosen?: (entry: Entry) => boolean;
  /** Several may hold. */
  isMulti?: boolean;
  /** An arrow shows that more is asked for after the choice. */
  leadsOn?: (entry: Entry) => boolean;
  onChoose: (entry: Entry) => void;
  /** Below the last one. */
  footer?: ReactElement;
  /** The row that holds stands out. */
  isTinted?: boolean;
  /** Test identifiers of the list and of what is pressed in a row. */
  testIDs?: [list: string, row: string];
}

/** One of many, such as a reason: a tap on its row chooses it. */
export const ChoiceList = <Entry,>({
  entries,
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
  <FlatList
    testID={listID}
    keyboardShouldPersistTaps="handled"
    data={entries}
    // Servers name some twice.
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
          {isChosen ? (
            <Image
              testID="radioIconTestId"
              source={isChosen(item) ? checkRadio : unCheckRadio}
              style={styles.radio}
            />
          ) : null}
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
  // As wide as the sheet.
  tinted: { marginHorizontal: -20, paddingHorizontal: 20, backgroundColor: colors.cyanBlue },
  arrow: { width: 15, height: 18 },
  radio: { width: fontScaling(22), height: fontScaling(22) },
});
