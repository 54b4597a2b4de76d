/*
 * Offers items from earlier requests of a store for ticking, and a card that leads to the whole
 * inventory. The store decides what happens: with a single store its earlier items are loaded, and
 * with all stores a field for choosing one is shown instead. Ticked entries live in a form that is
 * named after the store; the cards toggle them, and the footer gets them to open the review. The
 * list on the screen merges this form with the loaded items, and the ticked version of an entry
 * wins.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useRef } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { Nothing } from '@/components/lists/Answer';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useFormStore } from '@/components/stores/useFormStore';
import { useArrival } from '@/components/useForm';
import { useJump } from '@/components/useJump';
import { feature, recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { getFormId } from '@/state/drafts';
import { useRequest } from '@/state/useRequest';
import { fromRequestedItems, getReason, getSummary } from '../entries';
import { InventorySheetHeader } from '../InventorySheetHeader';
import { nameNewRequest, useFormEnd, useRequestForm } from '../requestForm';
import { fetchInvPrevReqAction } from '../state';
import { InventoryItemCard } from './InventoryItemCard';
import { RequestFooter } from './RequestFooter';
import { useItemChoices } from './useItemChoices';

const { ALLSTORES } = AppConstants;

/**
 * Used for a direct tap and for the return from the store picker, so both are recorded and open
 * the screen with the store as a parameter.
 */
const openNewRequest = (storeId: string) => {
  recordClick(getText('newReq'), feature.inventory);
  navigate(NAVIGATION.INVENTORY_NEW_REQUEST, { storeId });
};

/** Opens the store picker. The home later returns to all stores. */
const chooseStore = () => {
  recordClick(getText('selectStore'), feature.inventory);
  navigate(NAVIGATION.STORE_SELECTION);
};

/** Leads to the whole inventory, if need be after the choice of a store. */
const WholeInventory = ({ storeId }: { storeId: string }) => {
  const isOneStore = storeId !== ALLSTORES;
  // Remembers during the visit to the store picker that the user was on the way to a new request.
  // A ref is enough, as nothing on the screen depends on it.
  const goesOn = useRef(false);
  const open = () => {
    // With a single store there is nothing to wait for, so the flag stays false and the focus
    // effect doesn't open the screen a second time.
    if (isOneStore) return openNewRequest(storeId);
    goesOn.current = true;
    chooseStore();
  };
  // Runs when the screen gains focus, and again if the store changes while it is focused. After a
  // tap with all stores, the return with one store opens the new request. The callback must be
  // memoized, or each render would run the effect and could clear the flag before the picker has
  // opened.
  useFocusEffect(
    useCallback(() => {
      if (goesOn.current && isOneStore) openNewRequest(storeId);
      // Cleared even if no store was chosen. Otherwise a store that is picked later through the
      // field at the top would open the new request unexpectedly.
      goesOn.current = false;
    }, [isOneStore, storeId]),
  );
  return (
    <Card testID="navigateToNewRequest" onPress={open} style={styles.anew}>
      <Image source={Images.images.inventory.landingScreenIcon} style={styles.icon} />
      <View style={styles.texts}>
        <CText look="value" textMessage={getText('newReq')} />
        <CText look="caption" testID="newTitle" textMessage={getText('selectItems')} />
      </View>
      <Image source={Images.images.arrow.rightArrowNew} style={styles.arrow} />
    </Card>
  );
};

/** The first step of a new request: items from earlier requests, or the whole inventory. */
export const LandingScreen = () => {
  const storeId = useFormStore();
  // The store is part of the name, so the ticks of one store don't show up in another.
  const form = `inventory request ${storeId}`;
  useFormEnd(form);
  // People look here first for what became of a request from the whole inventory.
  useArrival(getFormId(nameNewRequest(storeId)));
  useItemChoices();
  const { entries: chosen, toggle } = useRequestForm(form);
  const isOneStore = storeId !== ALLSTORES;
  // Without a store, or with all stores, a falsy value takes the place of the action, because
  // earlier items are fetched by the id of one store.
  const earlier = useRequest(
    'inventoryOffState',
    'prevInvReqList',
    storeId && isOneStore && (() => fetchInvPrevReqAction(storeId)),
    [storeId],
  );

  // Converted again only when the data changes, not at each tick.
  const listed = useMemo(() => fromRequestedItems(earlier.data), [earlier.data]);
  // Compares the positionId, which is also the key of the rendered rows, so an entry that is both
  // ticked and listed must appear once. With a and b ticked and b and c listed, the result is a,
  // b, c: a comes first because it is no longer listed, and b keeps its place in the list.
  const isListed = (id: string) => listed.some(({ positionId }) => positionId === id);
  // Restored entries may have disappeared from the list.
  const entries = [...chosen.filter(({ positionId }) => !isListed(positionId)), ...listed];
  // The fields of a ticked entry need room, and so do late entries.
  useJump(`${chosen.length} ${entries.length}`);

  return (
    <ScreenContainerHOC flexValue={chosen.length > 0 ? 0.15 : 0.33}>
      <View style={styles.sheet}>
        <InventorySheetHeader
          testID="navigateBack"
          title={getText('turnOffInv')}
          storeId={storeId}
        />
        <ScrollView
          testID="recentReq"
          style={styles.scroll}
          contentContainerStyle={styles.list}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          {isOneStore ? null : (
            <SelectionPressBar
              testID="storeField"
              componentTitle={getText('store')}
              placeholderText={getText('selectStore')}
              action={chooseStore}
              containerStyle={styles.store}
            />
          )}
          <CText look="subtitle" role="heading" textMessage={getText('recentItems')} />
          {entries.length === 0 ? (
            <Nothing request={earlier} emptyText={getText('noRecordFound')} />
          ) : null}
          {entries.map((entry) => {
            // The ticked copy holds the values that were filled in, while the listed one is still
            // as it was loaded. Showing the listed one would hide the choices of the user.
            const ticked = chosen.find(({ positionId }) => positionId === entry.positionId);
            const shown = ticked ?? entry;
            return (
              <View key={entry.positionId} testID="recentReqCardUI">
                <InventoryItemCard
                  form={form}
                  storeId={storeId}
                  entry={shown}
                  isCheck={ticked !== undefined}
                  subTitle={getSummary(shown.category, shown.duration, getReason(shown))}
                  onCheckPress={toggle}
                />
              </View>
            );
          })}
          <CText look="label" textMessage={getText('or')} style={styles.or} />
          <WholeInventory storeId={storeId} />
        </ScrollView>
        <View testID="footer">
          <RequestFooter form={form} storeId={storeId} entries={chosen} />
        </View>
      </View>
    </ScreenContainerHOC>
  );
};

/**
 * The scroll area starts from a basis of 0 and grows, so it takes the height that the header and
 * the footer leave, however long its content is.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.lightWhite },
  scroll: { flexGrow: 1, flexBasis: 0 },
  list: { paddingHorizontal: 20, paddingBottom: 20 },
  store: { marginBottom: 20 },
  or: { marginTop: 14, textAlign: 'center' },
  anew: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, marginTop: 10 },
  icon: { width: fontScaling(36), height: fontScaling(36), resizeMode: 'contain' },
  texts: { flex: 1, gap: 2 },
  arrow: { width: 18, height: 18 },
});
