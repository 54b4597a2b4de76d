import { StyleSheet } from 'react-native';
import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { useAppState } from '@/state/hooks';
import { BackTitle } from './BackTitle';

export interface SheetTitleProps {
  title: string;
  /** In place of the store that is worked on. */
  storeId?: string;
  /** In place of any store; nothing if it is empty. */
  subtitle?: string;
  /** Test identifiers of the arrow's row and of the store. */
  testID?: string;
  subtitleID?: string;
  /** In place of the step back. */
  onBack?: () => void;
}

/** What a sheet asks for, and for which store; leads back. */
export const SheetTitle = ({
  title,
  onBack,
  testID = 'backArrowID',
  subtitleID = 'storeTestID',
  feature,
  ...props
}: SheetTitleProps & { feature: string }) => {
  const current = useAppState(getStoreID);
  const storeId = props.storeId ?? current;
  const isOne = storeId && storeId !== AppConstants.ALLSTORES;
  const store = isOne ? `${getText('storeId')}${storeId}` : '';
  return (
    <BackTitle
      testID={testID}
      title={title}
      look="title"
      subtitle={props.subtitle ?? store}
      subtitleID={subtitleID}
      onPress={onBack}
      feature={feature}
      style={styles.title}
    />
  );
};

const styles = StyleSheet.create({
  title: { marginTop: 12, marginBottom: 8, marginHorizontal: 20 },
});
