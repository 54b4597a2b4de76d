import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { CTextInput } from '@/components/inputs/CTextInput';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import {
  handleRecordUserInteractionForButtonClick,
  handleRecordUserInteractionForImageClick,
} from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isEmptyString } from '@/core/utils';
import { convertTimeToUtcTime, getMaxDuration } from '@/core/utils/dates';
import { useDraft, useField } from '@/state/drafts';
import { useFields } from '@/state/hooks';
import { isExtension } from '../report';
import { rejectInvRequestAction, rejectRequestAction } from '../state';

const { API_REQ_REJECTED, REJECT_OLO, INVENTORY_REPORT } = AppConstants;

const MAX_LENGTH = 70;
const NOTHING = { reason: '' };

/** Asks why a request is rejected: one for channels, or one for items of the inventory. */
export const RejectRequest = () => {
  const params = useParams('RejectRequest');
  const { requestId = params.requestID, storeId = params.storeID } = params;
  const { fromScreen, getConfirmation, actions } = params;
  const { employeeDetails } = useFields('homeState', 'employeeDetails');
  const { rejectRequestLoader } = useFields('stopOloState', 'rejectRequestLoader');
  const [submit] = useSubmit();
  const draft = useDraft(`Rejection ${fromScreen ?? ''} ${requestId}`, NOTHING);
  const [reason, setReason] = useField(draft, 'reason');

  const getRejection = (id: number) => {
    const who = { requestId: id, rejectedByUserEmployeeCode: employeeDetails?.employeeCode ?? '' };
    if (fromScreen === INVENTORY_REPORT) {
      const confirmation = getConfirmation?.() ?? {};
      return rejectInvRequestAction({ ...who, approverComments: reason }, confirmation);
    }
    return rejectRequestAction(
      {
        ...who,
        status: API_REQ_REJECTED,
        rejectionTimeStamp: convertTimeToUtcTime(),
        approverRemarks: reason,
      },
      {
        requestID: id,
        duration: getMaxDuration(actions),
        storeID: storeId,
        title: getText('rejReqTitle'),
        desc: getText(isExtension(params) ? 'rejExtDesc' : 'rejReqDesc'),
        img_path: Images.images.GIF.success,
        path: REJECT_OLO,
      },
    );
  };

  const reject = () => {
    if (requestId === undefined) return;
    const rejection = getRejection(requestId);
    submit(rejection, () => {
      draft.discard();
      return rejection.confirmObj;
    });
    handleRecordUserInteractionForButtonClick(getText('rejReqReason'), getText('rejReq'));
  };

  const back = () => {
    handleRecordUserInteractionForImageClick(getText('rejReqReason'), getText('Back'));
    draft.discard();
    navigateBack();
  };

  return (
    <ScrollScreenContainerHOC isBackHandled onClosePress={draft.discard}>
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
          loading={rejectRequestLoader}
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
