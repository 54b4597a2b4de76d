import { type RefObject, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { OtpInput, type OtpInputRef } from 'react-native-otp-entry';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  /** Clears or focuses the boxes. */
  boxes: RefObject<OtpInputRef | null>;
  length: number;
  onChange: (code: string) => void;
}

/** One box for each digit of a one-time password. */
export const CodeBoxes = ({ boxes, length, onChange }: Props) => {
  useEffect(() => {
    const timer = setTimeout(() => boxes.current?.focus());
    return () => clearTimeout(timer);
  }, [boxes]);

  return (
    <OtpInput
      ref={boxes}
      numberOfDigits={length}
      autoFocus={false}
      onTextChange={onChange}
      focusColor={colors.themeColor}
      textInputProps={{
        testID: 'otpInput',
        'aria-label': getText('enterOTP'),
        // No limit: pasted codes may contain spaces or dashes.
        maxLength: undefined,
        onChangeText: (typed) => boxes.current?.setValue(typed.replace(/[\s-]/g, '')),
        style: styles.hiddenInput,
      }}
      textProps={{ allowFontScaling: false }}
      theme={{ pinCodeContainerStyle: styles.box, pinCodeTextStyle: styles.digit }}
    />
  );
};

const styles = StyleSheet.create({
  // An invisible input over the boxes. With such a small font, taps can't move the cursor.
  hiddenInput: { width: '100%', height: '100%', fontSize: 1 },
  box: {
    width: '14%',
    height: fontScaling(52),
    borderRadius: 5,
    borderColor: colors.textInputBorder,
    backgroundColor: colors.whiteColor,
  },
  digit: {
    fontSize: fontScaling(20),
    fontFamily: fonts.families.interSemiBold,
    color: colors.headerTitle,
  },
});
