import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { CTextInput } from '@/components/inputs/CTextInput';
import { Sheet } from '@/components/sheets/Sheet';
import { useForm } from '@/components/useForm';
import { useJump } from '@/components/useJump';
import { getText } from '@/core/texts';
import { isEmptyString } from '@/core/utils';
import { useField } from '@/state/drafts';
import { OTHERS } from './ReasonListComponent';
import { useChooseReason } from './useChooseReason';

const MAX_LENGTH = 50;

const EMPTY = { text: '' };

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** Takes the place of the reasons. Not a modal: on some phones the keyboard would cover it. */
export const OtherOptionModal = ({ visible, onClose }: Props) => {
  const choose = useChooseReason();
  const [text, setText] = useField(useForm('other reason for channels off', EMPTY), 'text');
  useJump(visible);

  if (!visible) return null;
  return (
    <Sheet flexValue={2.3} onClose={onClose}>
      <View style={styles.sheet}>
        <OloRequestHeader
          backNavOnLeftTitle
          leftTitle={getText('enterOtherReason')}
          onBackPress={onClose}
        />
        <View>
          <CTextInput
            shouldAutoFocus
            testID="otherReasonInput"
            value={text}
            onChangeText={setText}
            placeholder={getText('enterHere')}
            maxLength={MAX_LENGTH}
          />
          <CText
            look="hint"
            testID="subjectTxtInputCount"
            textMessage={`${text.length}/${MAX_LENGTH}`}
            style={styles.count}
          />
        </View>
        <CButton
          testID="submitOtherReasonText"
          buttonText={getText('confirmAndUpdateReason')}
          isDisable={isEmptyString(text)}
          isOfflineModeEnabled
          onButtonClick={() => choose({ reason: OTHERS, otherReason: text })}
        />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: {
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'space-between',
    paddingTop: 6,
    paddingHorizontal: 20,
    paddingBottom: 20,
  },
  count: { marginTop: 4, textAlign: 'right' },
});
