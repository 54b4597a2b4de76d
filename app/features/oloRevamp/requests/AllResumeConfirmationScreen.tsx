/*
 * Tells the user that all channels of a request were resumed, with a text built from the answer in
 * resumeResp, and on closing leads to a tab that fits the user.
 */
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { navigateBack, useParams } from '@/core/navigation';
import { displaySingleStore, isUserCM } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { openTab } from '../doors';
import { getResumeDetailsMsg } from '../status';

export const AllResumeConfirmationScreen = () => {
  const { resumeResp } = useParams('OLO_ALL_RESUME_CONFIRMATION');

  const close = () => {
    const hasLiveStatus = isUserCM() || displaySingleStore();
    // The sheet is left first, so that it no longer lies over the tab opened next.
    navigateBack();
    openTab(hasLiveStatus ? 'oloLiveStatus' : 'oloSummary');
  };

  return (
    <OutcomeSheet
      picture={Images.taskmanager.completionSuccess}
      title={getText('channelResumeMsg')}
      text={getResumeDetailsMsg(resumeResp)}
      onClose={close}
    />
  );
};
