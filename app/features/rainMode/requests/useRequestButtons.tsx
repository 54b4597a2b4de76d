import { useCallback } from 'react';
import { type CardButton, CardButtons } from '@/components/buttons/CardButtons';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { useDecisions } from '@/components/requests/useDecisions';
import { useWrites } from '@/components/useWrite';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { RainModeRequest } from '../records';
import { isExtending, isRequestClosed, showBottomButtonsOnStatus } from '../rules';
import { approveRejectNewRainModeRequest } from '../state';

const showInfo = (requestDetails: RainModeRequest) =>
  isExtending(requestDetails)
    ? navigate(NAVIGATION.EXTENSIONINFO, { requestDetails })
    : navigate(NAVIGATION.REQUESTINFO, {
        requestDetails,
        isActivate: !isRequestClosed(requestDetails),
      });

/** The buttons of requests. `onDone` is called after a decision or an ending. */
export const useRequestButtons = (onDone?: () => void) => {
  const [send, running] = useWrites();
  const decide = (status: 'APPROVED' | 'REJECTED') => (requestId: string, seen: RainModeRequest) =>
    send(requestId, approveRejectNewRainModeRequest(requestId, status, seen), onDone, (error) =>
      navigate(NAVIGATION.FAILURE_REQUEST, { error }),
    );
  const getDecision = useDecisions({
    running,
    approve: decide('APPROVED'),
    reject: decide('REJECTED'),
  });

  return useCallback(
    (request: RainModeRequest) => {
      const shown = showBottomButtonsOnStatus(request);
      if (shown.approveReject) {
        const decision = getDecision(request.rdmRequestId ?? '', request);
        return <DecisionButtons {...decision} isExtension={isExtending(request)} />;
      }
      const end: CardButton = {
        testID: 'endBtn',
        text: getText('end'),
        isOutLined: true,
        tint: colors.themeColor,
        icon: Images.rainMode.stopIcon,
        onPress: () =>
          navigate(NAVIGATION.RAINMODEREQUESTCONFIRMATION, {
            status: 'End',
            requestDetails: request,
            callBack: onDone,
          }),
      };
      const extend: CardButton = {
        testID: 'extendBtn',
        text: getText('extend'),
        icon: Images.rainMode.extendUpArrow,
        isDisable: !request.rdmRequestId,
        onPress: () => navigate(NAVIGATION.EXTENDRAINMODEREQUEST, { request }),
      };
      const viewInfo: CardButton = {
        testID: 'viewInfoBtn',
        text: getText('viewInfo'),
        isOutLined: true,
        tint: colors.rainModeRed,
        onPress: () => showInfo(request),
      };
      return (
        <CardButtons
          buttons={[
            (shown.extendEnd || shown.endView) && end,
            shown.extendEnd && extend,
            (shown.endView || shown.viewOnly) && viewInfo,
          ]}
        />
      );
    },
    [getDecision, onDone],
  );
};
