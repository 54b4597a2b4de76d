import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { IconLine } from '@/components/requests/IconLine';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { getStoreWithAddress } from '../RequestSummary';
import type { YourStore } from '../records';
import { getResumeChannelNames } from '../status';

export const YourStoresItem = memo(({ item }: { item: YourStore }) => {
  const { storeId, storeAddress, storeRegion, duration, channels, reason } = item;
  const { city, circle, region } = storeRegion ?? {};
  const end = formattedDateTime(duration?.endTime, 'hh.mm A');
  return (
    <Card
      testID="yourStoresItem"
      style={styles.card}
      // Without a store the details would be those of all stores.
      onPress={
        storeId
          ? () => navigate(NAVIGATION.OLO_STORE_DETAILS, { storeData: { storeId, storeAddress } })
          : undefined
      }
    >
      <View style={styles.row}>
        <View style={styles.place}>
          <IconLine
            icon={Images.olo_revamp.yourStoreIcon}
            look="subtitle"
            text={getStoreWithAddress(storeId, storeAddress)}
            numberOfLines={1}
          />
          <CText
            look="hint"
            textMessage={[city, circle, region].filter(Boolean).join(', ')}
            numberOfLines={1}
          />
        </View>
        <Image source={Images.olo_revamp.blueNavigation} style={styles.arrow} />
      </View>
      <CText
        look="body"
        textMessage={`${getText('resumesAt')} ${end}- ${getResumeChannelNames(channels)}`}
        numberOfLines={1}
      />
      <CText look="body" textMessage={`${getText('Reason')}- ${reason?.reasonDetails ?? 'NA'}`} />
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: 8, marginTop: 14, padding: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  place: { flex: 1, gap: 4 },
  arrow: { width: fontScaling(40), height: fontScaling(40) },
});
