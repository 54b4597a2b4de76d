/*
 * Collects a reason and submits a rejection, either through the `getRejection` function in the
 * route's parameters or, without it, through the channel action built here. The reason lives in a
 * draft whose ID goes with the submission, and the button's loading state is read from that draft.
 * If the submission is refused, `leaveChanged` decides whether the form stays: it is left only if
 * the request has changed.
 */
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { CTextInput } from '@/components/inputs/CTextInput';
import { isChange } from '@/components/requests/sendAsSeen';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { useForm } from '@/components/useForm';
import {
  handleRecordUserInteractionForButtonClick,
  handleRecordUserInteractionForImageClick,
} from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmptyString } from '@/core/utils';
import { convertTimeToUtcTime } from '@/core/utils/dates';
import type { ServerError } from '@/network/apiClient';
import { useField, useIsSending } from '@/state/drafts';
import { useFields } from '@/state/hooks';
import { confirmRejection } from '../confirmations';
import { rejectRequestAction } from '../state';

/**
 * Limits the input and appears in the counter: "Too busy" shows as 8/70.
 */
const MAX_LENGTH = 70;
const NOTHING = { reason: '' };

/**
 * This sheet is about the request as it was, and below it people see what there is now. Their words
 * stay in the draft.
 */
const leaveChanged = (error: ServerError) => {
  if (isChange(error)) navigateBack();
};

/** Asks for the reason of a rejection, for channels and inventory items. */
export const RejectRequest = () => {
  const params = useParams('RejectRequest');
  // Callers may spell the IDs either way. `requestId` and `storeId` win, and the others step in
  // only if those are undefined.
  const { requestId = params.requestID, storeId = params.storeID } = params;
  const { getRejection, actions } = params;
  const { employeeDetails } = useFields('homeState', 'employeeDetails');
  const [submit] = useSubmit(false, leaveChanged);
  // With the kind in the draft's key, a reason typed for items request 7 doesn't turn up for
  // channels request 7.
  const kind = getRejection ? 'items' : 'channels';
  const draft = useForm(`rejection of ${kind} ${requestId}`, NOTHING, true);
  const isSending = useIsSending(draft);
  const [reason, setReason] = useField(draft, 'reason');

  // Takes the ID as an argument so that it is surely a number, since `requestId` may be undefined.
  // The time is taken when the action is built, at the tap, not when the sheet opens. A missing
  // employee code is sent as an empty string.
  const rejectChannels = (id: number) =>
    rejectRequestAction(
      {
        requestId: id,
        rejectedByUserEmployeeCode: employeeDetails?.employeeCode ?? '',
        status: AppConstants.API_REQ_REJECTED,
        rejectionTimeStamp: convertTimeToUtcTime(),
        approverRemarks: reason,
      },
      confirmRejection({ requestId: id, storeId, actions }),
      draft.id,
      params,
    );

  const reject = () => {
    // Compares with undefined, so an ID of 0 still counts as one. The button is disabled in the
    // same case.
    if (requestId === undefined) return;
    // `??` also falls through if `getRejection` returns null or undefined, and then a channel
    // rejection is sent. For items that function must therefore return an action.
    submit(getRejection?.(reason, draft.id) ?? rejectChannels(requestId));
    handleRecordUserInteractionForButtonClick(getText('rejReqReason'), getText('rejReq'));
  };

  const back = () => {
    handleRecordUserInteractionForImageClick(getText('rejReqReason'), getText('Back'));
    navigateBack();
  };

  return (
    <ScrollScreenContainerHOC isBackHandled>
      <View style={styles.sheet}>
        <BackTitle title={getText('rejReqReason')} onPress={back} />
        <StopOLORequestHeader requestId={requestId} storeId={storeId} />
        <CTextInput
          testID="rejectionReason"
          value={reason}
          onChangeText={setReason}
          placeholder={getText('ReasonType')}
          maxLength={MAX_LENGTH}
          multiline
          returnKeyType="default"
        />
        <CText look="caption" textMessage={`${reason.length}/${MAX_LENGTH}`} style={styles.count} />
        <CButton
          testID="rejectRequestBtn"
          buttonText={getText('rejReq')}
          isDisable={requestId === undefined || isEmptyString(reason)}
          loading={isSending}
          onButtonClick={reject}
        />
      </View>
    </ScrollScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  sheet: { gap: 14, padding: 20, paddingTop: 8 },
  count: { marginTop: -8, textAlign: 'right' },
});
