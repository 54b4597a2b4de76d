import { useCallback, useMemo, useRef, useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { feature, recordClick } from '@/core/analytics';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { prefixZero } from '@/core/utils';
import type { RequestEntry } from '../entries';
import { useRequestForm } from '../requestForm';
import { InventoryItemCard } from './InventoryItemCard';
import { InventorySearchBar } from './InventorySearchBar';
import {
  type EntryList,
  getAllRows,
  getCategoryRows,
  type Heading,
  type Row,
} from './inventoryRows';

interface HeadingProps extends Heading {
  onFold: (title: string) => void;
}

const ListHeading = ({ title, count, isFolded, onFold }: HeadingProps) => {
  const text = (
    <CText look="subtitle" textMessage={`${title} (${prefixZero(count)})`} style={styles.title} />
  );
  if (isFolded === undefined) return text;
  return (
    <Touchable aria-expanded={!isFolded} onPress={() => onFold(title)} style={styles.heading}>
      {text}
      <Image
        source={Images.images.inventory.downArrowColor}
        style={[styles.arrow, !isFolded && styles.up]}
      />
    </Touchable>
  );
};

const ListHeader = () => (
  <View testID="headerView" style={styles.header}>
    <CText look="subtitle" role="heading" testID="newRequest" textMessage={getText('newReq')} />
    <CText look="hint" testID="selectItems" textMessage={getText('selectItems')} />
  </View>
);

const keyOf = (row: Row) => ('heading' in row ? row.heading.title : row.entry.positionId);

interface Props {
  form: string;
  /** Of the open tab: one category, or all of them. */
  lists: EntryList[];
  category?: EntryList;
  title: string;
}

/** The items of a tab, to search and to tick. */
export const InventoryList = ({ form, lists, category, title }: Props) => {
  const { entries: chosen, toggle } = useRequestForm(form);
  const [folded, setFolded] = useState<string[]>([]);
  const list = useRef<FlatList<Row>>(null);

  const rows = useMemo(
    () => (category ? getCategoryRows(category, chosen) : getAllRows(lists, chosen, folded)),
    [category, lists, chosen, folded],
  );
  const searched = useMemo(
    () => (category ? [category] : lists).flatMap(({ entries }) => entries),
    [category, lists],
  );

  const choose = useCallback(
    (entry: RequestEntry) => {
      toggle(entry);
      // What was ticked last is to be filled in on top.
      list.current?.scrollToOffset({ offset: 0, animated: true });
    },
    [toggle],
  );
  const fold = useCallback((heading: string) => {
    recordClick(heading, feature.inventory);
    setFolded((now) =>
      now.includes(heading) ? now.filter((one) => one !== heading) : [...now, heading],
    );
  }, []);

  const renderItem = useCallback(
    ({ item }: { item: Row }) => {
      if ('heading' in item) return <ListHeading {...item.heading} onFold={fold} />;
      const { entry, isCheck } = item;
      return (
        <InventoryItemCard
          form={form}
          entry={entry}
          isCheck={isCheck}
          subTitle={isCheck ? undefined : entry.id}
          onCheckPress={isCheck ? toggle : choose}
        />
      );
    },
    [form, fold, toggle, choose],
  );

  return (
    <InventorySearchBar title={title} entries={searched} chosen={chosen} onPick={choose}>
      <FlatList
        ref={list}
        testID="flatlistDataCard"
        data={rows}
        keyExtractor={keyOf}
        renderItem={renderItem}
        ListHeaderComponent={ListHeader}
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
  rows: { paddingHorizontal: 20, paddingBottom: 20 },
  header: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1, marginTop: 14 },
  arrow: { width: 16, height: 16, marginTop: 14, resizeMode: 'contain' },
  up: { transform: [{ rotate: '180deg' }] },
});
