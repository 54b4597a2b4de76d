import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { showOKAlert } from '@/core/utils/alerts';
import { keepAnswerFile } from '../../photos';
import { textsIn } from '../../values';
import { AnswerPhoto } from './AnswerPhoto';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';
import { PAD_HEIGHT, type PadControl, SignaturePad } from './SignaturePad';

/** Saved after each stroke, because people forget to press its "Submit". */
export const Signature = (field: FieldProps) => {
  const { item, answer, isFromReport } = field;
  const [signature] = textsIn(item.inputValues);
  const [isWriting, setWriting] = useState(false);
  const pad = useRef<PadControl>(null);
  const drawings = useRef(0);

  const save = async () => {
    drawings.current += 1;
    const drawing = drawings.current;
    try {
      const base64 = await pad.current?.read();
      if (!base64) return setWriting(false);
      const address = await keepAnswerFile({ base64 });
      // Ignores an outdated drawing.
      if (drawing === drawings.current) answer({ inputValues: [address] });
    } catch {
      showOKAlert('', getText('fileNotKept'));
    }
  };

  const clear = () => {
    drawings.current += 1;
    pad.current?.clear();
    setWriting(false);
    answer({ inputValues: [] });
  };

  /** Lighter than the form's own "Submit", which looks the same otherwise. */
  const button = (text: string, onPress: () => void, tint: string) => (
    <CButton
      isOfflineModeEnabled
      isOutLined
      tint={tint}
      buttonText={text}
      onButtonClick={onPress}
      buttonStyle={styles.button}
    />
  );

  return (
    <QuestionFrame item={item} isMissing={isMissed(field, !signature)}>
      <View style={styles.box}>
        {isFromReport ? null : (
          <SignaturePad ref={pad} onStart={() => setWriting(true)} onStroke={save} />
        )}
        {signature && !isWriting ? (
          <AnswerPhoto
            photo={signature}
            style={[styles.signature, !isFromReport && styles.onPad]}
          />
        ) : null}
      </View>
      {isFromReport ? null : (
        <View style={styles.buttons}>
          {button(getText('Clear'), clear, colors.primaryText)}
          {button(getText('Submit'), save, readable(colors.themeColor))}
        </View>
      )}
    </QuestionFrame>
  );
};

const styles = StyleSheet.create({
  box: {
    overflow: 'hidden',
    minHeight: 60,
    marginTop: 10,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.placeHolder_color,
    backgroundColor: colors.white,
  },
  signature: { width: '100%', height: PAD_HEIGHT, resizeMode: 'contain' },
  onPad: { position: 'absolute', pointerEvents: 'none' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, paddingTop: 10 },
  button: { width: 110, height: 44, borderWidth: 1, borderRadius: 22 },
});
