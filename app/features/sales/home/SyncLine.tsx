import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OloHWRefreshButton } from '@/components/buttons/OloHWRefreshButton';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { useAppState } from '@/state/hooks';

const SHOWN_FOR = 5000;

/** Shows a message for a moment if the figures fail to load because the phone is offline. */
const useSyncFailure = () => {
  const hasFailed = useAppState(
    ({ salesDetailsState: sales, connectivityReducer }) =>
      !connectivityReducer.isConnected &&
      [
        sales.totalSalesError,
        sales.cancelledSalesError,
        sales.deliverySalesError,
        sales.discountSalesError,
      ].every((error) => !isEmpty(error)),
  );
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (hasFailed) setShown(true);
  }, [hasFailed]);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setShown(false), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [isShown]);
  return isShown;
};

interface Props {
  isLoading: boolean;
  /** The time of the last update; undefined if the figures haven't loaded. */
  text?: string | null;
  onRefresh?: () => void;
}

/** The time of the last update with a refresh button. */
export const SyncLine = ({ isLoading, text, onRefresh }: Props) => {
  const hasFailed = useSyncFailure();
  return (
    <View style={styles.line}>
      <CText
        look="caption"
        testID="syncText"
        textMessage={(!hasFailed && text) || getText(isLoading ? 'syncData' : 'lastSyncText')}
        style={styles.text}
      />
      {onRefresh ? <OloHWRefreshButton label={getText('refreshText')} onPress={onRefresh} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 12,
    marginHorizontal: 16,
  },
  text: { flex: 1 },
});
