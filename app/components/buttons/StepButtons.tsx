import { StyleSheet, View } from 'react-native';
import { recordClick } from '@/core/analytics';
import { getText } from '@/core/texts';
import { CButton } from './CButton';

export interface StepButtonsProps {
  backText?: string;
  /** Hides the back button if unset. */
  onBack?: () => void;
  nextText: string;
  onNext: () => void;
  /** Test identifier of the next button. */
  testID?: string;
  isDisable?: boolean;
  loading?: boolean;
}

/** The back and next buttons at the bottom of a sheet. */
export const StepButtons = ({
  backText = getText('Cancel'),
  onBack,
  nextText,
  onNext,
  feature,
  ...next
}: StepButtonsProps & { feature: string }) => {
  const recorded = (text: string, step: () => void) => () => {
    recordClick(text, feature);
    step();
  };
  return (
    <View style={styles.row}>
      {onBack ? (
        <View style={styles.half}>
          <CButton
            isOutLined
            isOfflineModeEnabled
            buttonText={backText}
            onButtonClick={recorded(backText, onBack)}
          />
        </View>
      ) : null}
      <View testID="pressableBtn" style={styles.half}>
        <CButton {...next} buttonText={nextText} onButtonClick={recorded(nextText, onNext)} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingBottom: 20, paddingHorizontal: 20 },
  half: { flex: 1 },
});
