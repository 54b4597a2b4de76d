import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { shadows } from '@/components/styles';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { getStoreWithAddress } from '../RequestSummary';
import type { YourStore } from '../records';
import { getResumeChannelNames } from '../status';

export const YourStoresItem = ({ item }: { item: YourStore }) => {
  const { storeId, storeAddress, storeRegion, duration, channels, reason } = item;
  const { city, circle, region } = storeRegion ?? {};
  const end = formattedDateTime(duration?.endTime, 'hh.mm A');
  return (
    <Touchable
      testID="yourStoresItem"
      style={styles.card}
      onPress={() =>
        navigate(NAVIGATION.OLO_STORE_DETAILS, { storeData: { storeId, storeAddress } })
      }
    >
      <View style={styles.row}>
        <View style={styles.place}>
          <View style={styles.line}>
            <Image source={Images.olo_revamp.yourStoreIcon} style={styles.icon} />
            <CText
              textMessage={getStoreWithAddress(storeId, storeAddress)}
              numberOfLines={1}
              style={styles.store}
            />
          </View>
          <CText
            textMessage={[city, circle, region].filter(Boolean).join(', ')}
            numberOfLines={1}
            style={styles.region}
          />
        </View>
        <Image source={Images.olo_revamp.blueNavigation} style={styles.arrow} />
      </View>
      <CText
        textMessage={`Resumes at ${end}- ${getResumeChannelNames(channels)}`}
        numberOfLines={1}
        style={styles.text}
      />
      <CText textMessage={`Reason- ${reason?.reasonDetails ?? 'NA'}`} style={styles.text} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: {
    ...shadows.revamp.small,
    gap: 8,
    marginTop: 14,
    padding: 14,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  place: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 20, height: 20 },
  store: {
    flex: 1,
    color: colors.darkerBlue,
    fontSize: fontScaling(15),
    fontFamily: fonts.families2.semiBold,
  },
  region: {
    color: colors.grayVariant,
    fontSize: fontScaling(13),
    fontFamily: fonts.families2.regular,
  },
  arrow: { width: fontScaling(40), height: fontScaling(40) },
  text: {
    color: colors.charcoal,
    fontSize: fontScaling(13),
    fontFamily: fonts.families2.medium,
  },
});
