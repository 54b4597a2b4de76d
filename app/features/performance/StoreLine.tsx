import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { StoreButton } from '@/components/stores/StoreButton';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getUserType } from '@/core/session';
import { getText } from '@/core/texts';

interface Props {
  store: string | null;
  storeType?: string | null;
}

/** The selected store. Opens the choice of stores and managers. */
export const StoreLine = ({ store, storeType }: Props) => (
  <View style={styles.line}>
    <StoreButton
      testID="storeLine"
      store={store}
      isOnly={getUserType() === AppConstants.GDM}
      onPress={() => navigate(NAVIGATION.STOREDASHBOARDMODAL)}
    />
    {String(storeType ?? '').trim() ? (
      <CText
        look="caption"
        textMessage={`'${storeType}' ${getText('store')}`}
        style={styles.type}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
  },
  type: { flexShrink: 1, textAlign: 'right' },
});
