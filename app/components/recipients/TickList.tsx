import { memo, type ReactElement, type ReactNode, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Mark } from '@/components/inputs/Mark';
import { SearchField } from '@/components/inputs/SearchField';
import { FoundList } from '@/components/lists/FoundList';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { fontScaling } from '@/core/utils';
import type { Entry, Keys } from './choice';
import { isAllTicked, search, startTicks, type Ticks, take, tick, tickAll } from './ticks';

/** The state of a list with check boxes: `<TickList ticking={useTicking(entries, chosen)} />`. */
export const useTicking = (
  entries: readonly Entry[],
  chosen: Keys,
  /** The label of the row that selects all. */
  allText = getText('All'),
) => {
  const [changed, setChanged] = useState<Ticks>();
  // Computed here because the entries may load later.
  const ticks = changed ?? startTicks(entries, chosen);
  const latest = useRef(ticks);
  latest.current = ticks;
  const setTicks = useCallback((change: (held: Ticks) => Ticks) => {
    latest.current = change(latest.current);
    setChanged(latest.current);
  }, []);
  const [searched, setSearched] = useState('');
  const shown = search(entries, searched);
  return {
    entries,
    shown,
    ticks,
    setTicks,
    searched,
    setSearched,
    allText,
    isAll: isAllTicked(ticks, entries),
    /** The selection if people confirm now. Empty if there is nothing to confirm. */
    taken: take(ticks, entries, shown),
    reset: () => setTicks(() => startTicks(shown, null)),
  };
};

type Ticking = ReturnType<typeof useTicking>;

/** Prefixes of the test identifiers of a row's text and detail. The row's position follows. */
type RowIDs = readonly [text: string, detail: string];

interface RowProps {
  entry: Entry;
  isTicked: boolean;
  ids?: RowIDs;
  onPress: (key: string) => void;
}

const Row = memo(
  ({ entry: { key, text, detail, position = 0 }, isTicked, ids, onPress }: RowProps) => (
    <Touchable
      testID="tickRow"
      role="checkbox"
      aria-checked={isTicked}
      onPress={() => onPress(key)}
      style={styles.row}
    >
      <View style={styles.texts}>
        <CText
          look={isTicked ? 'strong' : 'body'}
          testID={ids && ids[0] + position}
          textMessage={text}
          numberOfLines={2}
        />
        {detail ? (
          <CText
            look="caption"
            testID={ids && ids[1] + position}
            textMessage={detail}
            numberOfLines={1}
          />
        ) : null}
      </View>
      <Mark role="checkbox" isOn={isTicked} size={fontScaling(24)} />
    </Touchable>
  ),
);

interface Props {
  ticking: Ticking;
  rowIDs?: RowIDs;
  /** Shown above the rows. */
  children?: ReactNode;
  /** Shown instead of an empty list. */
  empty?: ReactElement | null;
}

export const TickList = ({ ticking, rowIDs, children, empty }: Props) => {
  const { entries, shown, ticks, setTicks, searched, setSearched, allText, isAll } = ticking;
  const isAllShown = allText.toLowerCase().includes(searched.trim().toLowerCase());
  const press = useCallback((key: string) => setTicks((held) => tick(held, key)), [setTicks]);

  return (
    <>
      <View style={styles.search}>
        <SearchField
          testID="searchList"
          value={searched}
          onChangeText={setSearched}
          placeholder={getText('search_here')}
        />
      </View>
      <FoundList
        search={searched}
        testID="flatlist-component"
        data={shown}
        extraData={ticks}
        keyExtractor={({ key }) => key}
        initialNumToRender={20}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.rows}
        ListHeaderComponent={
          <>
            {children}
            {isAllShown && entries.length > 0 ? (
              <Row
                entry={{ key: '', text: allText }}
                isTicked={isAll}
                ids={rowIDs}
                onPress={() => setTicks((held) => tickAll(held, entries, shown))}
              />
            ) : null}
          </>
        }
        ListEmptyComponent={empty}
        renderItem={({ item }) => (
          <Row entry={item} isTicked={ticks.has(item.key)} ids={rowIDs} onPress={press} />
        )}
      />
    </>
  );
};

const styles = StyleSheet.create({
  search: { paddingVertical: 10, paddingHorizontal: 20 },
  // Keeps the height of the sheet while people search.
  list: { flexBasis: 0 },
  rows: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
});
