/*
 * Loads the inventory of one store and shows it by category, with a tab for each category and one
 * for all of them. The answer is turned into lists of entries, the lists into tabs, and the
 * selected tab decides which category the list below gets. Ticked entries are kept in a form for
 * the store, not in this screen, so they outlast a change of the tab and reach the footer from
 * there.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answer } from '@/components/lists/Answer';
import { ListFilters } from '@/components/lists/ListFilters';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useFormStore } from '@/components/stores/useFormStore';
import { feature, handleRecordUserInteractionForListItem } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useRequest } from '@/state/useRequest';
import { getCategories } from '../entries';
import { InventorySheetHeader } from '../InventorySheetHeader';
import { nameNewRequest, useFormEnd, useRequestForm } from '../requestForm';
import { fetchStoreInvAction } from '../state';
import { InventoryList } from './InventoryList';
import { toEntryLists } from './inventoryRows';
import { RequestFooter } from './RequestFooter';
import { useItemChoices } from './useItemChoices';

/**
 * Label of the first tab and the initial selection. Tabs are found by their label, so both must be
 * the same value.
 */
const ALL = 'All';

/** Selects items from the store's whole inventory. */
export const NewRequestInventory = () => {
  const storeId = useFormStore(useParams('NewRequestInventory').storeId);
  // LandingScreen builds the same name with this function to notice what became of the request, so
  // the two must agree.
  const form = nameNewRequest(storeId);
  useFormEnd(form);
  useItemChoices();
  const { entries: chosen } = useRequestForm(form);
  const [selected, setSelected] = useState(ALL);
  const inventory = useRequest(
    'inventoryOffState',
    'storeInventory',
    storeId && storeId !== AppConstants.ALLSTORES && (() => fetchStoreInvAction(storeId)),
    [storeId],
  );

  const lists = useMemo(() => toEntryLists(getCategories(inventory.data)), [inventory.data]);
  // An item in two categories counts in both: 3 items in Food and 1 in Pies make 4 for all, even
  // if one of them is the same. The undefined list marks the tab that isn't limited to a category.
  const tabs = useMemo(() => {
    const categories = lists.map((list) => ({
      label: list.title,
      count: list.entries.length,
      list,
    }));
    const count = categories.reduce((sum, category) => sum + category.count, 0);
    return [{ label: ALL, count, list: undefined }, ...categories];
  }, [lists]);
  // Falls back to the first tab if the selected category is gone after new data. That tab exists
  // even for an empty inventory, so the result is never undefined.
  const tab = tabs.find(({ label }) => label === selected) ?? tabs[0];

  const select = ({ label }: { label: string }) => {
    handleRecordUserInteractionForListItem(getText('newReq'), label, feature.inventory);
    // Keeps the label instead of the tab, because the tab objects are built anew when the
    // inventory changes.
    setSelected(label);
  };

  // The key makes React mount a new list for each tab, so no local state of the list carries over
  // to another category.
  return (
    <ScreenContainerHOC flexValue={0.1}>
      <View style={styles.sheet}>
        <InventorySheetHeader title={getText('turnOffInv')} storeId={storeId} />
        <Answer request={inventory} emptyText={getText('noInvDetailsFound')} stays>
          {() => (
            <>
              <View style={styles.tabs}>
                <ListFilters filters={tabs} selected={tab} onSelect={select} />
              </View>
              <InventoryList
                key={tab.label}
                form={form}
                storeId={storeId}
                title={tab.label}
                lists={lists}
                category={tab.list}
              />
            </>
          )}
        </Answer>
        <RequestFooter form={form} storeId={storeId} entries={chosen} />
      </View>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.lightWhite },
  // Shrinks when the keyboard opens.
  tabs: { flexShrink: 1, overflow: 'hidden', paddingHorizontal: 20 },
});
