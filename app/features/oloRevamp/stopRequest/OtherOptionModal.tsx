import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { CTextInput } from '@/components/inputs/CTextInput';
import { SheetModal } from '@/components/sheets/Sheet';
import { useForm } from '@/components/useForm';
import { getText } from '@/core/texts';
import { isEmptyString } from '@/core/utils';
import { useField } from '@/state/drafts';
import { OTHERS } from './ReasonListComponent';
import { useChooseReason } from './useChooseReason';

const MAX_LENGTH = 50;

const EMPTY = { text: '' };

/** Time for the sheet to open. */
const OPENING_MS = 300;

interface Props {
  visible: boolean;
  onClose: () => void;
}

export const OtherOptionModal = ({ visible, onClose }: Props) => {
  const choose = useChooseReason();
  const [text, setText] = useField(useForm('other reason for channels off', EMPTY), 'text');
  const input = useRef<TextInput>(null);

  // Not `autoFocus`: Android opens the keyboard only in a modal that is on screen already.
  useEffect(() => {
    if (!visible) return;
    const timer = setTimeout(() => input.current?.focus(), OPENING_MS);
    return () => clearTimeout(timer);
  }, [visible]);

  const confirm = () => {
    onClose();
    choose({ reason: OTHERS, otherReason: text });
  };

  return (
    <SheetModal visible={visible} flexValue={2.3} onClose={onClose}>
      <View style={styles.sheet}>
        <OloRequestHeader
          backNavOnLeftTitle
          leftTitle={getText('enterOtherReason')}
          onBackPress={onClose}
        />
        <View>
          <CTextInput
            ref={input}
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
          onButtonClick={confirm}
        />
      </View>
    </SheetModal>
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
