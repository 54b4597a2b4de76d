import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Answer } from '@/components/lists/Answer';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useRequest } from '@/state/useRequest';
import { RequestTiles } from '../RequestTiles';
import { fetchNewOloStoreSummaryCount } from '../state';

const { zomato, swiggy, brontal } = Images.olo_revamp;

const CHANNELS = [
  { id: 'zomato', label: 'Zomato', icon: zomato },
  { id: 'swiggy', label: 'Swiggy', icon: swiggy },
  { id: 'oaDita', label: 'OA DITA', icon: brontal },
  { id: 'oaDel', label: 'OA Del', icon: brontal },
] as const;

/** The numbers of offline stores, in total and by channel. */
export const OloTavirSummary = () => {
  const summary = useRequest(
    'oloRevampState',
    'fetchStoresSummaryCountResult',
    fetchNewOloStoreSummaryCount,
    [],
    { atFocus: true },
  );
  return (
    <Answer
      request={summary}
      emptyText={getText('someErrorOccMsg')}
      errorText={getText('someErrorOccMsg')}
    >
      {({ requests, channels }) => (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <View style={styles.header}>
            <CText look="strong" role="heading" textMessage={getText('tavirSummary')} />
            <CText look="caption" textMessage={getText('tapToViewStores')} />
          </View>
          <RequestTiles counts={requests} />
          <View style={styles.header}>
            <CText look="strong" role="heading" textMessage={getText('offlineChannelStores')} />
          </View>
          <View style={styles.channels}>
            {CHANNELS.map(({ id, label, icon }) => (
              <Card key={id} style={styles.channel}>
                <Image source={icon} resizeMode="contain" style={styles.icon} />
                <View style={styles.texts}>
                  <CText look="figure" testID={`${id}Count`} textMessage={channels?.[id]} />
                  <CText look="label" textMessage={label} />
                </View>
              </Card>
            ))}
          </View>
        </ScrollView>
      )}
    </Answer>
  );
};

const styles = StyleSheet.create({
  // Leaves space for the floating button below the last tiles.
  content: { paddingTop: 6, paddingHorizontal: 20, paddingBottom: 190 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
  },
  channels: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  channel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: '48%',
    minHeight: fontScaling(80),
    padding: 10,
  },
  icon: { width: fontScaling(55), height: fontScaling(55) },
  texts: { flex: 1 },
});
