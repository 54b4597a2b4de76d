import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FloatingButton } from '@/components/buttons/FloatingButton';
import { BackTitle } from '@/components/headers/BackTitle';
import { TabItem } from '@/components/lists/TabItem';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useFields } from '@/state/hooks';
import { AnnouncementList, type ListType } from './AnnouncementList';

const TABS: Record<ListType, string> = {
  received: getText('announcementTabReceived'),
  created: getText('announcementTabCreated'),
};

const Lists = () => {
  const { top } = useSafeAreaInsets();
  const { userType } = useFields('homeState', 'userType');
  const [listType, setListType] = useState<ListType>('received');
  const canCreate = userType !== AppConstants.GDM;
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <BackTitle
        testID="anncHeader"
        title={getText('announcementTitle')}
        look="heading"
        style={styles.title}
      />
      {canCreate ? (
        <View role="tablist" style={styles.tabs}>
          {(Object.keys(TABS) as ListType[]).map((tab) => (
            <TabItem
              key={tab}
              testID={`${TABS[tab]}_tab`}
              title={TABS[tab]}
              selected={tab === listType}
              onPress={() => setListType(tab)}
              customTabStyle={styles.tab}
            />
          ))}
        </View>
      ) : null}
      <AnnouncementList
        key={listType}
        listType={listType}
        testID={canCreate ? TABS[listType] : 'AnnouncementReceivedList'}
      />
      {canCreate ? (
        <FloatingButton onPress={() => navigate(NAVIGATION.CREATEANNOUNCEMENTS)} />
      ) : null}
    </View>
  );
};

/** The announcements that one has received, and for those who may send some their own. */
export const AnnouncementListing = () => <Lists key={useParams('AnnouncementListing').openedAt} />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  title: { minHeight: 56, paddingHorizontal: 20 },
  tabs: { flexDirection: 'row', gap: 12, marginBottom: 12, paddingHorizontal: 20 },
  tab: { flex: 1, minHeight: 44, marginBottom: 0, justifyContent: 'center' },
});
