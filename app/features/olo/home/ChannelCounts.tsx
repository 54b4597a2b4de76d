/*
 * Shows two cards on the home with counts taken from allStoreWidget in homeState, and opens the
 * matching screen when one is tapped. Both handlers record the click under the text that is also
 * the card's title, then navigate.
 */
import { StyleSheet, View } from 'react-native';
import { CountCards } from '@/components/insights/CountCards';
import { feature, recordClick } from '@/core/analytics';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { showCount } from '@/core/utils';
import { useFields } from '@/state/hooks';

const { homeDark, fileDark } = Images.images.home;

/**
 * Needs nothing from the component, so it stands outside and keeps its identity between renders.
 */
const openOfflineStores = () => {
  recordClick(getText('storeOffLine'), feature.olo);
  navigate(NAVIGATION.OFFLINE_STORES);
};
const openRequests = () => {
  recordClick(getText('offRequest'), feature.olo);
  // The second argument tells the store selection which kind of request it was opened for.
  navigate(NAVIGATION.PENDING_REQUEST_STORE_SELECTION, 'OLO_OFF_REQUEST');
};

/** The numbers of stores with channels that are off and with pending requests. */
export const ChannelCounts = () => {
  // Both numbers go through showCount before they reach the cards.
  const { offlineStores, newOloOffRequests } = useFields(
    'homeState',
    'allStoreWidget',
  ).allStoreWidget;
  return (
    <View style={styles.cards}>
      <CountCards
        isDarkMode
        cards={[
          {
            count: showCount(offlineStores),
            title: getText('storeOffLine'),
            icon: homeDark,
            onPress: openOfflineStores,
          },
          {
            count: showCount(newOloOffRequests),
            title: getText('offRequest'),
            icon: fileDark,
            onPress: openRequests,
          },
        ]}
      />
    </View>
  );
};

const styles = StyleSheet.create({ cards: { marginHorizontal: 16 } });
