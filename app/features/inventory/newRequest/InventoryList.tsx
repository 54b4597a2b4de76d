import { useCallback, useMemo, useRef, useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FoldArrow } from '@/components/FoldArrow';
import { Touchable } from '@/components/Touchable';
import { useJump } from '@/components/useJump';
import { feature, recordClick } from '@/core/analytics';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling, prefixZero } from '@/core/utils';
import { toggled } from '@/core/utils/lists';
import type { RequestEntry } from '../entries';
import { useRequestForm } from '../requestForm';
import { InventoryItemCard, ITEM_HEIGHT } from './InventoryItemCard';
import { InventorySearchBar } from './InventorySearchBar';
import {
  type EntryList,
  getAllRows,
  getCategoryRows,
  type Heading,
  type Row,
} from './inventoryRows';

const HEADING_HEIGHT = Math.max(fontScaling(48), 48);

interface HeadingProps extends Heading {
  onFold?: (title: string) => void;
}

const ListHeading = ({ title, count, isFolded = false, onFold }: HeadingProps) => (
  <Touchable
    aria-expanded={onFold && !isFolded}
    disabled={!onFold}
    onPress={() => onFold?.(title)}
    style={styles.heading}
  >
    <CText look="subtitle" textMessage={`${title} (${prefixZero(count)})`} style={styles.title} />
    {onFold ? <FoldArrow isOpen={!isFolded} /> : null}
  </Touchable>
);

const keyOf = (row: Row) => ('heading' in row ? row.heading.title : row.entry.positionId);
const heightOf = (row: Row) => ('heading' in row ? HEADING_HEIGHT : ITEM_HEIGHT);

interface Props {
  form: string;
  storeId: string;
  /** The categories of the selected tab. */
  lists: EntryList[];
  category?: EntryList;
  title: string;
}

/** A searchable list of items to tick. */
export const InventoryList = ({ form, storeId, lists, category, title }: Props) => {
  const { entries: chosen, toggle } = useRequestForm(form);
  const [folded, setFolded] = useState<string[]>([]);
  const [topHeight, setTopHeight] = useState(0);
  const list = useRef<FlatList<Row>>(null);

  const { ticked, others } = useMemo(
    () => (category ? getCategoryRows(category, chosen) : getAllRows(lists, chosen, folded)),
    [category, lists, chosen, folded],
  );
  useJump(ticked.length);
  const searched = useMemo(
    () => (category ? [category] : lists).flatMap(({ entries }) => entries),
    [category, lists],
  );
  // Known positions save measuring the rows, which would slow down scrolling.
  const getItemLayout = useMemo(() => {
    let end = topHeight;
    const places = others.map((row, index) => {
      const length = heightOf(row);
      end += length;
      return { index, length, offset: end - length };
    });
    return (_: unknown, index: number) => places[index] ?? { index, length: 0, offset: end };
  }, [others, topHeight]);

  const choose = useCallback(
    (entry: RequestEntry) => {
      toggle(entry);
      // Scrolls to the item that was just ticked, because its fields are next.
      list.current?.scrollToOffset({ offset: 0, animated: true });
    },
    [toggle],
  );

  const renderItem = useCallback(
    ({ item }: { item: Row }) => {
      const fold = (heading: string) => {
        recordClick(heading, feature.inventory);
        setFolded((now) => toggled(now, heading));
      };
      if ('heading' in item) return <ListHeading {...item.heading} onFold={fold} />;
      const { entry } = item;
      return (
        <InventoryItemCard
          form={form}
          entry={entry}
          isCheck={false}
          subTitle={entry.id}
          onCheckPress={choose}
        />
      );
    },
    [form, choose],
  );

  const top = (
    <View onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}>
      <View testID="headerView" style={styles.header}>
        <Image
          testID="landingScreenIcon"
          source={Images.images.inventory.landingScreenIcon}
          style={styles.icon}
        />
        <CText look="subtitle" role="heading" testID="newRequest" textMessage={getText('newReq')} />
        <CText look="hint" testID="selectItems" textMessage={getText('selectItems')} />
      </View>
      {category ? <ListHeading title={title} count={category.entries.length} /> : null}
      <View testID="newRequestCard">
        {ticked.map((entry) => (
          <InventoryItemCard
            key={entry.positionId}
            form={form}
            storeId={storeId}
            entry={entry}
            isCheck
            onCheckPress={toggle}
          />
        ))}
      </View>
    </View>
  );

  return (
    <InventorySearchBar title={title} entries={searched} chosen={chosen} onPick={choose}>
      <FlatList
        ref={list}
        testID="flatlistDataCard"
        data={others}
        keyExtractor={keyOf}
        getItemLayout={getItemLayout}
        renderItem={renderItem}
        ListHeaderComponent={top}
        initialNumToRender={10}
        maxToRenderPerBatch={4}
        updateCellsBatchingPeriod={16}
        windowSize={5}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
    </InventorySearchBar>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  // No padding at the end, or a jump there would render too few rows.
  rows: { paddingHorizontal: 20 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: fontScaling(24), height: fontScaling(24), resizeMode: 'contain' },
  heading: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    height: HEADING_HEIGHT,
  },
  title: { flex: 1 },
});
