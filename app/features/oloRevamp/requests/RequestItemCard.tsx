import { Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { getChannelNameList } from '@/components/sheets/AllReqSuccessDetails';
import { shadows } from '@/components/styles';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { getStoreWithAddress } from '../RequestSummary';
import type { RequestEntry } from '../records';
import { getRequestStatusColorAndImage, getRequestStatusMessage } from '../status';

const Detail = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.detail}>
    <CText textMessage={title} style={styles.detailTitle} />
    <CText textMessage={value} numberOfLines={2} style={styles.detailValue} />
  </View>
);

interface Props {
  item: RequestEntry;
  onPress: () => void;
  /** In place of "View Details". */
  decision?: React.ReactNode;
}

export const RequestItemCard = ({ item, onPress, decision }: Props) => {
  const { imagePath, textColor } = getRequestStatusColorAndImage(item);
  const { requester, createdTimestamp } = item;
  const submitted = formattedDateTime(createdTimestamp, 'hh:mm A, DD MMM YYYY');
  return (
    <View testID="requestCard" style={styles.card}>
      <Touchable onPress={onPress} style={styles.content}>
        <CText
          textMessage={getStoreWithAddress(item.storeId, item.storeAddress)}
          numberOfLines={1}
          style={styles.store}
        />
        <View style={styles.line}>
          <Image source={imagePath} style={styles.icon} />
          <CText
            testID="requestStatus"
            textMessage={getRequestStatusMessage(item)}
            style={[styles.status, { color: textColor }]}
          />
        </View>
        <View style={styles.line}>
          <Image source={Images.storeBeat.personIcon} style={styles.icon} />
          <CText
            textMessage={`By ${requester?.role ?? ''}- ${requester?.name ?? ''} | ${submitted}`}
            style={styles.requester}
          />
        </View>
        <View style={styles.details}>
          <Detail title={getText('channels')} value={getChannelNameList(item.channels)} />
          <Detail title={getText('Reason')} value={item.reason?.reasonDetails || 'NA'} />
        </View>
      </Touchable>
      {decision ?? (
        <CButton
          testID="viewDetailsBtn"
          buttonText={getText('viewDetails')}
          onButtonClick={onPress}
          buttonStyle={styles.button}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    ...shadows.revamp.small,
    gap: 12,
    marginTop: 14,
    padding: 14,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  content: { gap: 8 },
  store: {
    color: colors.darkerBlue,
    fontSize: fontScaling(16),
    fontFamily: fonts.families2.semiBold,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: fontScaling(18), height: fontScaling(18) },
  status: { flex: 1, fontSize: fontScaling(14), fontFamily: fonts.families2.semiBold },
  requester: {
    flex: 1,
    color: colors.grayVariant,
    fontSize: fontScaling(13),
    fontFamily: fonts.families2.regular,
  },
  details: {
    flexDirection: 'row',
    gap: 12,
    marginTop: 4,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
  detail: { flex: 1, gap: 2 },
  detailTitle: {
    color: colors.suvaGrey,
    fontSize: fontScaling(12),
    fontFamily: fonts.families2.medium,
  },
  detailValue: {
    color: colors.charcoal,
    fontSize: fontScaling(14),
    fontFamily: fonts.families2.medium,
  },
  button: { height: Math.max(fontScaling(44), 44), marginTop: 0, borderRadius: 8 },
});
