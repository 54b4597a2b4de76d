import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import type { SelectionProps } from '@/components/inputs/SelectionBar';
import { SelectionField } from '@/components/inputs/SelectionField';
import { type RecipientChoice, showPlaces } from './choice';

interface Props extends SelectionProps {
  recipients: RecipientChoice;
}

/** Shows the selected people, and the places below them. */
export const RecipientsField = ({ recipients, ...field }: Props) => {
  const places = showPlaces(recipients);
  return (
    <View>
      <SelectionField {...field} />
      {places ? (
        <CText
          look="hint"
          testID="recipientPlaces"
          textMessage={places}
          numberOfLines={6}
          style={styles.places}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({ places: { marginTop: 6 } });
