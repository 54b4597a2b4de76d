import { type ComponentProps, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { getCurrentRouteName } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { CTextInput } from './CTextInput';

type InputProps = ComponentProps<typeof CTextInput>;

interface Props extends Omit<InputProps, 'maxLength' | 'secureTextEntry' | 'rightIcon'> {
  value: string;
  /** The screen's name for analytics; the route's name if unset. */
  screen?: string;
}

/** A password input with a button that shows the text. */
export const PasswordInput = ({ screen, ...rest }: Props) => {
  const [isVisible, setVisible] = useState(false);
  const { eyeIcon, eyeIconNotVisible } = Images.images.loginIcon;
  const toggle = () => {
    handleRecordUserInteractionForButtonClick(screen ?? getCurrentRouteName(), getText('eyeIcon'));
    setVisible(!isVisible);
  };
  return (
    <CTextInput
      placeholder={getText('enterHere')}
      autoCapitalize="none"
      autoCorrect={false}
      {...rest}
      maxLength={20}
      secureTextEntry={!isVisible}
      rightIcon={
        <Touchable
          aria-label={getText('eyeIcon')}
          aria-pressed={isVisible}
          hitSlop={10}
          disabled={!rest.value}
          onPress={toggle}
          style={!rest.value && styles.dimmed}
        >
          <Image source={isVisible ? eyeIcon : eyeIconNotVisible} style={styles.icon} />
        </Touchable>
      }
    />
  );
};

const styles = StyleSheet.create({
  icon: { width: fontScaling(20), height: fontScaling(20) },
  dimmed: { opacity: 0.2 },
});
