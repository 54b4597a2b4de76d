import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { OloHWRefreshButton } from '@/components/buttons/OloHWRefreshButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { useAtTime } from '@/components/useClock';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { getReason } from '@/network/refusals';
import { openListing } from '../doors';
import type { RainModeRequest, RequestCounts } from '../records';
import { isCorpUser, isRequestActive, isRequestPending } from '../rules';
import { calculateRemainingMinutes } from '../texts';
import { useDeliveryStatus } from './useDeliveryStatus';

const { deliveryRestrictedIcon, deliveryUnrestrictedIcon } = Images.rainMode;
const { rainModeSwtichOff, switchOffGrey } = Images.rainMode;

interface Shown {
  isRestricted: boolean;
  /** Also highlights pending requests, for people with several stores. */
  isMarked: boolean;
  text: string;
  /** The label of a button that replaces the switch. */
  button?: string;
}

const ofStore = (request: RainModeRequest | null): Shown => {
  if (isRequestActive(request)) {
    const minutes = calculateRemainingMinutes(request?.duration);
    return {
      isRestricted: true,
      isMarked: true,
      text: `${minutes} ${getText('minsRemaining')}`,
    };
  }
  const rest = { isRestricted: false, isMarked: false };
  return isRequestPending(request)
    ? { ...rest, text: getText('requestPending'), button: getText('view') }
    : { ...rest, text: getText('tapForReq') };
};

const ofAll = ({ active, pending }: RequestCounts, isAll: boolean): Shown => {
  const isMarked = Boolean(active || pending);
  const isTold = isMarked || isCorpUser();
  return {
    isRestricted: Boolean(active),
    isMarked,
    text: isTold
      ? `${active ?? 0} ${getText('storesRestricted')}, ${pending ?? 0} ${getText('requestsPending')}`
      : getText('tapForReq'),
    button: isTold ? getText(isCorpUser() && isAll ? 'viewAll' : 'view') : undefined,
  };
};

/** Shows whether delivery is restricted, and opens the form or the request. */
export const RainModeDashboardWidget = () => {
  const { isAll, isLoading, isKnown, error, reload, counts, request } = useDeliveryStatus();
  // Redraws every minute.
  useAtTime(() => calculateRemainingMinutes(request?.duration));
  const { isRestricted, isMarked, text, button } = counts ? ofAll(counts, isAll) : ofStore(request);

  const getTitle = () => {
    if (isKnown) return getText(isRestricted ? 'restrictedDelivery' : 'deliveryUnrestricted');
    return isLoading
      ? getText('deliveryRestrictions')
      : getReason(error) || getText('unableToFetch');
  };
  const getIcon = () => {
    if (!isKnown) return Images.images.deliveryRestrictionsIcon;
    return isMarked ? deliveryRestrictedIcon : deliveryUnrestrictedIcon;
  };
  const renderControl = () => {
    if (isLoading) return <ActivityIndicator color={colors.themeColor} />;
    if (!isKnown) return <OloHWRefreshButton label={getText('refresh')} onPress={reload} />;
    return button ? (
      <CButton
        testID="rainModeViewBtn"
        buttonText={button}
        onButtonClick={openListing}
        isOfflineModeEnabled
        buttonStyle={styles.button}
      />
    ) : (
      <Image source={isRestricted ? rainModeSwtichOff : switchOffGrey} style={styles.switch} />
    );
  };

  return (
    <Card testID="rainModeWidget" onPress={openListing} style={styles.card}>
      <Image source={getIcon()} style={styles.icon} />
      <View style={styles.texts}>
        <CText look="subtitle" textMessage={getTitle()} numberOfLines={2} />
        {isLoading || isKnown ? (
          <CText
            look="hint"
            textMessage={isLoading ? getText('loadingStatus') : text}
            numberOfLines={2}
          />
        ) : null}
      </View>
      {renderControl()}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: fontScaling(90) },
  icon: { width: 40, height: 40 },
  texts: { flex: 1, gap: 2 },
  switch: { width: fontScaling(70), height: fontScaling(36), resizeMode: 'contain' },
  button: { width: 'auto', paddingHorizontal: 16 },
});
