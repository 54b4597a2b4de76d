import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { flatButton } from '@/components/styles';
import { feature, recordClick } from '@/core/analytics';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isComplete, type RequestEntry } from '../entries';

interface Props {
  form: string;
  storeId: string;
  entries: RequestEntry[];
}

/** Leads on to the review, once all is chosen for every ticked item. */
export const RequestFooter = ({ form, storeId, entries }: Props) => {
  const proceed = () => {
    recordClick(getText('Proceed'), feature.inventory);
    navigate(NAVIGATION.INVENTORY_REVIEW_REQUEST, { form, storeId });
  };
  return entries.length > 0 ? (
    <View testID="buttomWrap" style={styles.foot}>
      <CButton
        testID="navigateToNext"
        buttonText={getText('Proceed')}
        isDisable={!entries.every(isComplete)}
        onButtonClick={proceed}
        buttonStyle={flatButton}
      />
    </View>
  ) : null;
};

const styles = StyleSheet.create({
  foot: { paddingTop: 12, paddingBottom: 20, paddingHorizontal: 20 },
});
