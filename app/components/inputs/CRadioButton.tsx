import { Choice, type ChoiceProps } from './Choice';

interface Props extends ChoiceProps {
  onRadioButtonPress?: () => void;
  isDisabled?: boolean;
}

export const CRadioButton = ({ onRadioButtonPress, isDisabled, ...rest }: Props) => (
  <Choice {...rest} role="radio" onPress={onRadioButtonPress} disabled={isDisabled} />
);
