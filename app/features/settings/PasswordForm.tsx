/*
 * Holds the typed passwords locally and hands them to the parent, which validates and sends them.
 * With `isNew` a second input appears, and the keyboard's submit key leads from the first to the
 * second before it submits.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { PasswordInput } from '@/components/inputs/PasswordInput';
import { handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';

interface Props {
  /** The step's name for analytics. */
  page: string;
  /** A new password is typed twice. */
  isNew: boolean;
  isBusy: boolean;
  /**
   * `confirmed` is an empty string when `isNew` is false.
   */
  onSubmit: (password: string, confirmed: string) => void;
}

export const PasswordForm = ({ page, isNew, isBusy, onSubmit }: Props) => {
  const [password, setPassword] = useState('');
  const [confirmed, setConfirmed] = useState('');
  const confirmation = useRef<TextInput>(null);
  // Spaces alone count as empty, but the passwords are handed over untrimmed: '  ' keeps the
  // button disabled, while ' a ' is submitted with its spaces.
  const isIncomplete = !password.trim() || (isNew && !confirmed.trim());

  // The keyboard can submit without the button, so the busy state is tested here too. Otherwise a
  // second request could start during the first.
  const submit = () => {
    if (!isBusy) onSubmit(password, confirmed);
  };

  return (
    <>
      <PasswordInput
        screen={page}
        title={getText(isNew ? 'Password' : 'EnterCurrentPassword')}
        shouldAutoFocus
        value={password}
        onChangeText={isBusy ? undefined : setPassword}
        onSubmitEditing={isNew ? () => confirmation.current?.focus() : submit}
        textInputWrapper={styles.field}
      />
      {isNew ? (
        <PasswordInput
          ref={confirmation}
          screen={page}
          title={getText('ConfirmPassword')}
          returnKeyType="done"
          value={confirmed}
          onChangeText={isBusy ? undefined : setConfirmed}
          onSubmitEditing={isIncomplete ? Keyboard.dismiss : submit}
          textInputWrapper={styles.field}
        />
      ) : null}
      <CButton
        buttonText={getText('Continue')}
        loading={isBusy}
        isDisable={isIncomplete}
        onButtonClick={() => {
          // Recorded here and not in `submit`, so analytics counts taps on the button but not
          // submits from the keyboard.
          handleRecordUserInteractionForButtonClick(page, getText('Submit'));
          submit();
        }}
        buttonStyle={[styles.button, isIncomplete && styles.inactive]}
      />
    </>
  );
};

const styles = StyleSheet.create({
  field: { marginTop: 20 },
  button: { marginTop: 28 },
  inactive: { backgroundColor: colors.darkGreyLogin },
});
