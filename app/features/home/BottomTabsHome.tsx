/*
 * Draws the bar at the bottom of the home. The brand decides which tabs exist, and `isOpen`
 * filters them on each render. Pressing a tab moves the highlight, if the tab can have one, and
 * then opens its target through `openDoor`. Gaining focus puts the highlight back on Home. The
 * "more" button stands outside the list, since it navigates directly and is never highlighted.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { bottomBar } from '@/components/styles';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import type { HomeTarget } from '@/core/homeParts';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText, type TextKey } from '@/core/texts';
import { Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { isOpen, openDoor } from './doors';
import { HomeTab } from './HomeTab';

interface Tab {
  redirection: HomeTarget;
  text: TextKey;
  icon: Picture;
  /** If unset, the tab is never highlighted. */
  markedIcon?: Picture;
}

const { home, announcementIcon, announcementIconSelected } = Images.images;
/**
 * Read once when the module loads, so the lists below stay the same until the app restarts.
 */
const isSriLanka = getCurrentBrand(BRANDS.SRI_LANKA);

/**
 * The Sri Lankan tab has no `markedIcon`, so pressing it leaves the highlight on Home.
 */
const OTHERS: Tab[] = isSriLanka
  ? [
      {
        redirection: 'StoreVists',
        text: 'storeVisits',
        icon: Images.storeBeat.storeVisitHome,
      },
    ]
  : [
      {
        redirection: 'Aggregated',
        text: 'aggregatedFY',
        icon: home.aggregatedIcon,
        markedIcon: home.aggregatedIconSelected,
      },
      {
        redirection: 'Announcement',
        text: 'announcements',
        icon: announcementIcon,
        markedIcon: announcementIconSelected,
      },
    ];

const TABS: Tab[] = [
  {
    redirection: 'Home',
    text: 'homePage',
    icon: home.bottom_bar_home_unselected_icon,
    markedIcon: home.bottom_bar_home_selected_icon,
  },
  {
    redirection: 'Daily',
    text: 'dailyNew',
    icon: home.dailyIcon,
    markedIcon: home.dailyIconSelected,
  },
  ...OTHERS,
];

/**
 * Not a tab navigator: the tabs open screens above the home, so going back highlights Home again.
 */
export const BottomTabsHome = () => {
  // Holds the target and not a position, so the highlight stays on the right tab if the filter
  // hides others.
  const [marked, setMarked] = useState<HomeTarget>('Home');
  // `useCallback` is needed: with a new function on each render the effect would run again after
  // every press and reset the highlight at once.
  useFocusEffect(useCallback(() => setMarked('Home'), []));

  return (
    <View style={styles.bar} testID="homeBottomBar">
      {TABS.filter(isOpen).map(({ redirection, text, icon, markedIcon }) => (
        <HomeTab
          isFitted
          key={redirection}
          label={getText(text)}
          icon={(redirection === marked && markedIcon) || icon}
          isMarked={redirection === marked}
          onPress={() => {
            // Without this check, a tab with no marked icon would still get the coloured strip and
            // label of a marked one.
            if (markedIcon) setMarked(redirection);
            openDoor(redirection);
          }}
        />
      ))}
      {isSriLanka ? null : (
        <HomeTab
          isFitted
          label={getText('more')}
          icon={Images.images.moreTabs}
          onPress={() => navigate(NAVIGATION.SELECTAPPMODULES)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    ...bottomBar,
    flexDirection: 'row',
    justifyContent: 'space-around',
  },
});
