import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isBeingSent } from '@/state/drafts';
import { lookAgain } from '@/state/formActions';
import { useAppState, useDispatch } from '@/state/hooks';
import { useWhenOnline } from '@/state/useWhenOnline';

const Register = createContext<(form?: string) => void>(() => {});
const Lock = createContext(false);
const RegisterSent = createContext<(form: string) => void>(() => {});

/**
 * Covers a form's buttons after its answer was lost, until the outcome is known. On other screens it
 * can be closed.
 */
const Doubt = ({ onClose }: { onClose?: () => void }) => {
  const dispatch = useDispatch();
  const look = () => dispatch(lookAgain());
  useWhenOnline(true, look);
  return (
    <View style={styles.doubt} role="alert">
      <CText look="body" testID="notKnownIfArrived" textMessage={getText('notKnownIfArrived')} />
      <CardButtons
        buttons={[
          onClose !== undefined && {
            testID: 'closeDoubt',
            text: getText('Close'),
            isOutLined: true,
            onPress: onClose,
          },
          {
            testID: 'checkNow',
            text: getText('checkNow'),
            isOutLined: true,
            onPress: look,
          },
        ]}
      />
    </View>
  );
};

/** Wraps a screen and locks its fields while its form is being sent. */
export const FormFrame = ({ children }: { children: ReactNode }) => {
  const [form, register] = useState<string>();
  const isLocked = useAppState((state) => form !== undefined && isBeingSent(state, form));
  // For writes without a form, such as an approval in a list. They lock no fields.
  const [sent, registerSent] = useState<string>();
  const isDoubtful = useAppState(({ draftState: { doubtful } }) =>
    [form, sent].some((id) => id !== undefined && doubtful[id]),
  );
  // A form may have several screens open.
  const isOnTop = useIsFocused();
  return (
    <Register.Provider value={register}>
      <RegisterSent.Provider value={registerSent}>
        <Lock.Provider value={isLocked}>{children}</Lock.Provider>
      </RegisterSent.Provider>
      {isDoubtful && isOnTop ? (
        <Doubt onClose={form === undefined ? () => registerSent(undefined) : undefined} />
      ) : null}
    </Register.Provider>
  );
};

/** Registers the draft that the screen edits. */
export const useFormFrame = (form: string) => {
  const register = useContext(Register);
  useLayoutEffect(() => {
    register(form);
    return () => register(undefined);
  }, [register, form]);
};

/** Registers the screen's last write, so that a lost answer to it is shown. */
export const useSentForm = () => useContext(RegisterSent);

/** True while the form is locked. Inputs check it themselves. */
export const useIsLocked = () => useContext(Lock);

const styles = StyleSheet.create({
  doubt: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    gap: 12,
    padding: 20,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.whiteColor,
    boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.2)',
    // Android draws whatever has a higher one on top, such as the home's tabs.
    elevation: 31,
  },
});
