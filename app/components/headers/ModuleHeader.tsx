import { StyleSheet } from 'react-native';
import { StoreButton } from '@/components/stores/StoreButton';
import { TitleRow } from './TitleRow';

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
  <TitleRow
    testID="backButton"
    title={title}
    subtitle={subtitle}
    onPress={onBack}
    style={styles.row}
  >
    <StoreButton testID="storeSelection" store={store} onPress={onChooseStore} />
  </TitleRow>
);

const styles = StyleSheet.create({ row: { paddingVertical: 8, paddingHorizontal: 16 } });
