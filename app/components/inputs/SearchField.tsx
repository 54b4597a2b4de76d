import type { ComponentProps } from 'react';
import { Image, Keyboard, StyleSheet } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';
import { CTextInput } from './CTextInput';

interface Props
  extends Pick<ComponentProps<typeof CTextInput>, 'placeholder' | 'onFocus' | 'testID'> {
  value: string;
  onChangeText: (text: string) => void;
}

/** Reports every change at once, for lists that are filtered on the phone. */
export const SearchField = ({ value, onChangeText, ...rest }: Props) => {
  const clear = () => {
    Keyboard.dismiss();
    onChangeText('');
  };
  const clearButton = (icon: Picture, testID?: string) => (
    <Touchable testID={testID} aria-label={getText('Clear')} hitSlop={12} onPress={clear}>
      <Image source={icon} style={styles.icon} />
    </Touchable>
  );
  return (
    <CTextInput
      {...rest}
      aria-label={rest.placeholder}
      value={value}
      onChangeText={onChangeText}
      onSubmitEditing={Keyboard.dismiss}
      returnKeyType="search"
      autoCorrect={false}
      placeholderTextColor={colors.placeHolderColor}
      inputStyleSubContainer={value ? styles.searching : styles.notSearching}
      leftIcon={clearButton(Images.images.searchIcon, value ? undefined : 'searchButton')}
      rightIcon={value ? clearButton(Images.images.loginIcon.closeIcon, 'searchButton') : null}
    />
  );
};

const styles = StyleSheet.create({
  searching: { borderColor: colors.themeColor, backgroundColor: colors.whiteColor },
  notSearching: { borderColor: 'transparent', backgroundColor: colors.whiteFive },
  icon: { width: fontScaling(18), height: fontScaling(18) },
});
