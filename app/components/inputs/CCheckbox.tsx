import { Choice, type ChoiceProps } from './Choice';

interface Props extends ChoiceProps {
  onCheckboxPress?: () => void;
}

export const CCheckbox = ({ onCheckboxPress, ...rest }: Props) => (
  <Choice {...rest} role="checkbox" onPress={onCheckboxPress} />
);
