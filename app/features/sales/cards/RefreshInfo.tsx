import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { RefreshButton } from './RefreshButton';

interface Props {
  data?: { totalStores?: number | null; refreshInfo?: string | null } | null;
  /** Shown after the number of stores. */
  unit?: string;
  /** Hides the button if unset. */
  onRefreshIconPress?: () => void;
  testID?: string;
}

/** The number of stores and the time of the last update. */
export const RefreshInfo = ({ data, unit = '', onRefreshIconPress, testID }: Props) => (
  <View testID={testID} style={styles.row}>
    <CText look="caption" testID="showDateLabelTestId" textMessage={getText('showingDataFor')} />
    <CText
      look="caption"
      testID="totalStoresTestId"
      color={readable(colors.themeColor)}
      textMessage={`${data?.totalStores ?? '-'}${unit}`}
    />
    <CText
      look="caption"
      testID="refreshInfoTestId"
      textMessage={data?.refreshInfo}
      numberOfLines={2}
      style={styles.time}
    />
    {onRefreshIconPress ? <RefreshButton onPress={onRefreshIconPress} /> : null}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  time: { flex: 1, marginLeft: 12, textAlign: 'right' },
});
