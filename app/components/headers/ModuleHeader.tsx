import { StyleSheet, View } from 'react-native';
import { StoreButton } from '@/components/stores/StoreButton';
import { BackTitle } from './BackTitle';

interface Props {
  title: string;
  subtitle?: string;
  store: string;
  /** Without it the store stays as it is. */
  onChooseStore?: () => void;
  /** In place of the step back. */
  onBack?: () => void;
}

/** What a module is called and the store that it shows. */
export const ModuleHeader = ({ title, subtitle, store, onChooseStore, onBack }: Props) => (
  <View style={styles.row}>
    <BackTitle testID="backButton" title={title} subtitle={subtitle} onPress={onBack} />
    <StoreButton testID="storeSelection" store={store} onPress={onChooseStore} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
});
