/*
 * Draws the top row of the home: the current store, the inboxes, any extra children and the
 * settings button. Store and user type come from the app state, and the inboxes are looked up by
 * name among the features' declarations. Presses on the store and the settings are recorded before
 * they navigate.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import {
  feature,
  handleRecordUserInteractionForDropdownItem,
  recordClick,
  screens,
} from '@/core/analytics';
import { getCurrentBrand } from '@/core/config';
import { AppConstants, BRANDS } from '@/core/constants';
import { type Feature, findDeclared } from '@/core/feature';
import { getCurrentRouteName, NAVIGATION, navigate } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { useAppState, useFields } from '@/state/hooks';
import { Inbox } from './Inbox';

const { ALLSTORES, GDM } = AppConstants;

type InboxName = keyof NonNullable<Feature['homeInboxes']>;

/**
 * Chosen once when the module loads. It is only the default: a caller can pass its own list.
 */
const INBOXES: InboxName[] = getCurrentBrand(BRANDS.SRI_LANKA)
  ? []
  : ['announcements', 'notifications'];

interface Props {
  /** The inboxes to show. Those of missing features are skipped. */
  inboxes?: InboxName[];
  /**
   * Placed between the inboxes and the settings button.
   */
  children?: ReactNode;
}

export const NewHomePageHeader = ({ inboxes = INBOXES, children }: Props) => {
  // The inset keeps the content below the status bar or notch, as the header's background reaches
  // up to the edge of the screen.
  const { top } = useSafeAreaInsets();
  const { userType, totalStoreListCount } = useFields(
    'homeState',
    'userType',
    'totalStoreListCount',
  );
  // Before a store is known, the label is empty instead of "undefined".
  const store = useAppState(getStoreID) ?? '';
  // A GDM has no store to pick, so the arrow is left out and a press doesn't navigate.
  const picksStore = userType !== GDM;
  // With all stores selected and a total of 12, "(12)" follows the name directly. A single store,
  // or a total of 0, gets no number.
  const count = store === ALLSTORES && totalStoreListCount > 0 ? `(${totalStoreListCount})` : '';

  const pickStore = () => {
    handleRecordUserInteractionForDropdownItem(
      getCurrentRouteName(),
      screens.home.clickEvents.storeSelection,
      feature.olo,
    );
    if (picksStore) navigate(NAVIGATION.STORE_SELECTION, { from: 'home' });
  };
  const openSettings = () => {
    recordClick(getText('Settings'), feature.olo);
    navigate(NAVIGATION.SETTING);
  };

  // `?? []` makes `flatMap` drop the names that no feature declares. Labels serve as keys, so two
  // inboxes must not share one.
  return (
    <View style={[styles.header, { paddingTop: top + 8 }]}>
      <Touchable testID="homeStore" style={styles.store} onPress={pickStore}>
        <Image source={Images.images.header_icon} resizeMode="contain" style={styles.icon} />
        <CText
          look="subtitle"
          textMessage={`${store}${count}`}
          numberOfLines={1}
          style={styles.label}
        />
        {picksStore ? (
          <Image source={Images.images.down_arrow} resizeMode="contain" style={styles.arrow} />
        ) : null}
      </Touchable>
      {inboxes
        .flatMap((name) => findDeclared('homeInboxes', name) ?? [])
        .map((inbox) => (
          <Inbox key={inbox.label} {...inbox} />
        ))}
      {children}
      <Touchable
        testID="homeSettings"
        aria-label={getText('Settings')}
        hitSlop={6}
        onPress={openSettings}
      >
        <Image
          source={Images.images.setting.userSetting}
          resizeMode="contain"
          style={styles.icon}
        />
      </Touchable>
    </View>
  );
};

/**
 * The store takes the width that the icons leave over. Its label shrinks and is cut to one line,
 * so a long name can't push the arrow or the inboxes off the screen.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    paddingBottom: 8,
    backgroundColor: colors.whiteColor,
  },
  store: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  icon: { width: 32, height: 32 },
  label: {
    flexShrink: 1,
  },
  arrow: { width: 14, height: 14 },
});
