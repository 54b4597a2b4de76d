/*
 * Shows an outcome sheet with a fixed picture and fixed texts, taking no data from route or store.
 */
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';

/**
 * Leads back to the screen underneath, not home, so people can go on where they were.
 */
const close = () => {
  handleRecordUserInteractionForButtonClick(getText('CloseIcon'), getText('Cancel'));
  navigateBack();
};

/** Informs a store that somebody else has switched its channels off. */
export const BackendOloTurnedOff = () => (
  <OutcomeSheet
    picture={Images.images.home.oloOffByAdminModal}
    title={getText('backendOffTitle')}
    text={getText('backendOffDes')}
    buttonText={getText('Okay')}
    onClose={close}
  />
);
