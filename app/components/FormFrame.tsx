import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { isInDoubt, LostAnswer } from '@/components/LostAnswer';
import { useJump } from '@/components/useJump';
import { isBeingSent } from '@/state/drafts';
import { useAppState } from '@/state/hooks';

const Register = createContext<(form?: string) => void>(() => {});
const Lock = createContext(false);
const RegisterSent = createContext<(form: string) => void>(() => {});

/** Wraps a screen and locks its fields while its form is being sent. */
export const FormFrame = ({ children }: { children: ReactNode }) => {
  const [form, register] = useState<string>();
  const isLocked = useAppState((state) => form !== undefined && isBeingSent(state, form));
  // For writes without a form, such as an approval in a list. They lock no fields.
  const [sent, registerSent] = useState<string>();
  const inDoubt = useAppState((state) =>
    [form, sent].find((id) => id !== undefined && isInDoubt(state, id)),
  );
  useJump(inDoubt, (_, now) => now !== undefined);
  // A form may have several screens open.
  const isOnTop = useIsFocused();
  return (
    <Register.Provider value={register}>
      <RegisterSent.Provider value={registerSent}>
        <Lock.Provider value={isLocked}>{children}</Lock.Provider>
      </RegisterSent.Provider>
      {inDoubt !== undefined && isOnTop ? <LostAnswer form={inDoubt} /> : null}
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
