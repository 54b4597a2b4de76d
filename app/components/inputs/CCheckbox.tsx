import { Images } from '@/core/theme';
import { Choice, type ChoiceProps } from './Choice';

interface Props extends ChoiceProps {
  onCheckboxPress?: () => void;
}

const { checkBox, unCheckBox } = Images.images.button;

export const CCheckbox = ({ onCheckboxPress, ...rest }: Props) => (
  <Choice
    {...rest}
    role="checkbox"
    picture={rest.isCheck ? checkBox : unCheckBox}
    onPress={onCheckboxPress}
  />
);
