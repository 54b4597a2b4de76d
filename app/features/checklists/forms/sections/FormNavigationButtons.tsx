import { Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';

const { leftArrowIcon, rightArrowIcon } = Images.images.arrow;

interface Props {
  onPrevious: () => void;
  onNext: () => void;
  onSubmit: () => void;
  /** The section has just changed. */
  moving: boolean;
  submitting: boolean;
}

/** The buttons below a form with sections. */
export const FormNavigationButtons = ({
  onPrevious,
  onNext,
  onSubmit,
  moving,
  submitting,
}: Props) => {
  const arrow = (name: string, icon: Picture, onPress: () => void) => (
    <Touchable
      testID={`${name.toLowerCase()}Section`}
      aria-label={`${name} ${getText('section')}`}
      disabled={moving || submitting}
      onPress={onPress}
      style={styles.arrow}
    >
      <Image source={icon} style={styles.icon} />
    </Touchable>
  );
  return (
    <View style={styles.row}>
      {arrow('Previous', leftArrowIcon, onPrevious)}
      {arrow('Next', rightArrowIcon, onNext)}
      <CButton
        isOfflineModeEnabled
        testID="submitChecklist"
        buttonText={getText('Submit')}
        loading={submitting}
        onButtonClick={onSubmit}
        buttonStyle={styles.submit}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 10,
    paddingHorizontal: 15,
    borderTopWidth: 1,
    borderTopColor: colors.dividerColor,
    backgroundColor: colors.whiteColor,
  },
  arrow: {
    width: '23%',
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.themeColor,
    borderRadius: 8,
  },
  icon: { width: 20, height: 20, resizeMode: 'contain', tintColor: colors.themeColor },
  submit: { width: '49%', height: 48 },
});
