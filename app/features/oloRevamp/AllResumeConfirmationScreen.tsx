import { isIOS } from '@/core/constants/shared';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { displaySingleStore, isUserCM } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useDispatch } from '@/state/hooks';
import { Outcome } from './Outcome';
import type { Channel } from './records';
import { Sheet } from './Sheet';
import { resetOloReqResumeData, setConsolidatedScreenTab } from './state';
import { getResumeDetailsMsg } from './status';

export const AllResumeConfirmationScreen = () => {
  const dispatch = useDispatch();
  const { resumeResp } = useParams<{ resumeResp: { resumedChannels?: Channel[] } }>();

  const close = () => {
    const hasLiveStatus = isUserCM() || displaySingleStore();
    dispatch(resetOloReqResumeData());
    dispatch(setConsolidatedScreenTab(getText(hasLiveStatus ? 'oloLiveStatus' : 'oloSummary')));
    navigate(NAVIGATION.OLO_NEW_CONSOLIDATED_DETAILS);
  };

  return (
    <Sheet flexValue={isIOS ? 1.4 : 1.1} onClose={close}>
      <Outcome
        picture={Images.taskmanager.completionSuccess}
        title={getText('channelResumeMsg')}
        text={getResumeDetailsMsg(resumeResp)}
        onPress={close}
      />
    </Sheet>
  );
};
