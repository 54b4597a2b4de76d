import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { showApprover, toSubmit } from '@/components/requests/access';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { useFormStore } from '@/components/stores/useFormStore';
import { useAtTime } from '@/components/useClock';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { getApproverDetails, isEmpty, setDuration } from '@/core/utils';
import { dateFormat, getMaxDuration } from '@/core/utils/dates';
import { useIsSending } from '@/state/drafts';
import { useAccess } from '@/state/employee';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { confirmStop } from '../confirmations';
import { OloSheetTitle } from '../forms/OloSheetTitle';
import { OloStepButtons } from '../forms/OloStepButtons';
import { getSubmitter } from '../forms/submitter';
import type { OloRequest } from '../records';
import { RequestedChannels } from '../requests/RequestedChannels';
import { stopOloAction } from '../state';
import { getStopActions, isAll } from './stopForm';
import { useStopDraft } from './useStopForm';

/** Shows a stop request before it is sent. */
export const ReviewRequest = () => {
  const { channels = [], isPending = false, ...params } = useParams('ReviewRequest');
  const storeId = useFormStore(params.storeId);
  const { accessLevel, userType } = useFields('homeState', 'accessLevel', 'userType');
  const ofStore = useRequest('stopOloState', 'channelList', false, [storeId]).data;
  const access = useAccess('accessLevel');
  const draft = useStopDraft(storeId);
  const isSending = useIsSending(draft);
  const [submit] = useSubmit();
  const [isSent, setSent] = useState(false);

  const approver = getApproverDetails(
    'stop_olo',
    accessLevel,
    channels.map(({ stopFor, reason }) => ({ duration: stopFor, reason })),
    'stop_olo_counter',
  );

  const send = () => {
    const actions = getStopActions(channels, ofStore);
    if (actions.length === 0) return navigate(NAVIGATION.FAILURE_REQUEST, {});
    const approverDetails = (!isEmpty(approver) && approver) || null;
    const request = { storeId, ...getSubmitter(), actions, approverDetails };
    submit(stopOloAction(request, userType, draft.id), (answer: OloRequest) => {
      setSent(true);
      return confirmStop(answer, userType);
    });
  };

  return (
    <ScrollScreenContainerHOC>
      <OloSheetTitle
        title={getText('ReviewReq')}
        storeId={storeId}
        onBack={() => navigateBack({ isEdit: false })}
      />
      <Card style={styles.card}>
        <StopOLORequestHeader
          numOfChannel={channels.some(isAll) ? ofStore.length : channels.length}
          duration={getMaxDuration(channels)}
        />
        <View style={styles.details}>
          <View style={styles.row}>
            <LabelledValue
              small
              label={getText('distManager')}
              value={showApprover(access, approver ? approver.name : '')}
              style={styles.half}
            />
            <LabelledValue
              small
              label={getText('submittedOn')}
              value={useAtTime(() => dateFormat(undefined, 'hh:mm a'))}
              style={styles.half}
            />
          </View>
          <RequestedChannels actions={channels} formatDuration={setDuration} />
        </View>
      </Card>
      <OloStepButtons
        backText={getText('Edit')}
        onBack={isPending ? undefined : () => navigateBack({ isEdit: true })}
        {...toSubmit(access, send)}
        loading={isSending || access.isLoading}
        isDisable={isSent || channels.length === 0}
      />
    </ScrollScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  card: { marginHorizontal: 20, padding: 0 },
  details: { gap: 14, padding: 14 },
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
