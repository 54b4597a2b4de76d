import { StyleSheet } from 'react-native';
import { CRadioButton } from '@/components/inputs/CRadioButton';

interface Props {
  label?: string;
  selected?: boolean;
  onPress?: () => void;
  isFromReport?: boolean;
}

export const CheckListRadioButton = ({ label, selected, onPress, isFromReport = false }: Props) => (
  <CRadioButton
    testID="radioButton"
    labelID="validateLabel"
    label={label}
    look={selected ? 'strong' : 'body'}
    numberOfLines={3}
    isCheck={selected}
    isDisabled={isFromReport}
    onRadioButtonPress={onPress}
    containerStyle={[styles.option, isFromReport && styles.reported]}
  />
);

const styles = StyleSheet.create({
  // Two options per row.
  option: { width: '50%', minHeight: 44, paddingVertical: 6 },
  reported: { opacity: 0.7 },
});
