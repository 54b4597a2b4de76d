import { StyleSheet } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { feature, recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { navigateBack } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { looks } from '@/core/theme';
import { useAppState } from '@/state/hooks';

interface Props {
  title: string;
  /** In place of the store that is worked on. */
  storeId?: string;
  /** In place of the step back. */
  onBack?: () => void;
}

/** What a sheet asks for, and for which store; leads back. */
export const SheetTitle = ({ title, onBack = navigateBack, ...props }: Props) => {
  const current = useAppState(getStoreID);
  const storeId = props.storeId ?? (current === AppConstants.ALLSTORES ? '' : current);
  return (
    <BackTitle
      testID="backArrowID"
      title={title}
      titleStyle={looks.title}
      subtitle={storeId ? `${getText('storeId')}${storeId}` : undefined}
      onPress={() => {
        recordClick(getText('Back'), feature.olo);
        onBack();
      }}
      style={styles.title}
    />
  );
};

const styles = StyleSheet.create({
  title: { marginTop: 12, marginBottom: 8, marginHorizontal: 20 },
});
