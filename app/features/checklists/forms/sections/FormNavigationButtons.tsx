import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { IconButton } from '@/components/buttons/IconButton';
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
    <IconButton
      testID={`${name.toLowerCase()}Section`}
      name={`${name} ${getText('section')}`}
      icon={icon}
      size={20}
      tint={colors.themeColor}
      disabled={moving || submitting}
      onPress={onPress}
      style={styles.arrow}
    />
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
    borderWidth: 1,
    borderColor: colors.themeColor,
    borderRadius: 8,
  },
  submit: { width: '49%', height: 48 },
});
