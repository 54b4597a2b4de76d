import { Images } from '@/core/theme';
import { Choice, type ChoiceProps } from './Choice';

interface Props extends ChoiceProps {
  onRadioButtonPress?: () => void;
  isDisabled?: boolean;
}

const { checkRadio, unCheckRadio } = Images.images.button;

export const CRadioButton = ({ onRadioButtonPress, isDisabled = false, ...rest }: Props) => (
  <Choice
    {...rest}
    role="radio"
    picture={rest.isCheck ? checkRadio : unCheckRadio}
    onPress={onRadioButtonPress}
    disabled={isDisabled}
  />
);
