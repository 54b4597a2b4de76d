import { Image } from 'react-native';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

const { checkBox, unCheckBox, checkRadio, unCheckRadio } = Images.images.button;

const PICTURES = {
  checkbox: { on: checkBox, off: unCheckBox },
  radio: { on: checkRadio, off: unCheckRadio },
};

export interface MarkProps {
  role: keyof typeof PICTURES;
  isOn: boolean;
  size?: number;
  testID?: string;
}

/** The picture of a check box or a radio button, for rows that can be pressed as a whole. */
export const Mark = ({ role, isOn, size = fontScaling(22), testID }: MarkProps) => (
  <Image
    testID={testID}
    source={PICTURES[role][isOn ? 'on' : 'off']}
    style={{ width: size, height: size }}
  />
);
