import { StyleSheet } from 'react-native';
import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { useAppState } from '@/state/hooks';
import { BackTitle } from './BackTitle';

export interface SheetTitleProps {
  title: string;
  /** Replaces the current store. */
  storeId?: string;
  /** Replaces the store; an empty text hides it. */
  subtitle?: string;
  /** Test identifiers of the arrow's row and of the store. */
  testID?: string;
  subtitleID?: string;
  /** Replaces the default, which goes back. */
  onBack?: () => void;
}

/** A title with the store that the sheet is about. */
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
