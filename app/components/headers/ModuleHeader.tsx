import { StyleSheet } from 'react-native';
import { StoreButton } from '@/components/stores/StoreButton';
import { TitleRow } from './TitleRow';

interface Props {
  title: string;
  subtitle?: string;
  store: string;
  /** If unset, the store can't be changed. */
  onChooseStore?: () => void;
  /** Replaces the default, which goes back. */
  onBack?: () => void;
}

/** A module's title and its store. */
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
