/*
 * Asks for confirmation before signing out, with another question when checklists are unsent.
 * After the confirmation the sheet stays open and busy while the session is being ended elsewhere.
 */
import { useState } from 'react';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { navigateBack, useBar } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { hasUnsent } from '@/features/checklists/state';
import { useAppState, useDispatch } from '@/state/hooks';
import { Choice, Confirmation } from './Confirmation';
import { signOut } from './state';

export const SignOut = () => {
  const dispatch = useDispatch();
  // Never set back to false: once confirmed, the sign-out can't be repeated or left from this
  // sheet.
  const [isLeaving, setLeaving] = useState(false);
  useBar(isLeaving);
  const isUnsent = useAppState(hasUnsent);

  // Serves both the sheet's close control and the button, so neither leaves while the sign-out is
  // running.
  const goBack = () => {
    if (!isLeaving) navigateBack();
  };
  const leave = () => {
    setLeaving(true);
    dispatch(signOut());
  };

  return (
    <ScreenContainerHOC flexValue={2} isControlledNavigation onClosePress={goBack}>
      <Confirmation
        picture={Images.images.setting.warning}
        question={getText(isUnsent ? 'unsentAtSignOut' : 'signOutDescription')}
      >
        <Choice outLined text={getText('GoBack')} onPress={goBack} loading={isLeaving} />
        <Choice text={getText('Logout')} onPress={leave} loading={isLeaving} />
      </Confirmation>
    </ScreenContainerHOC>
  );
};
