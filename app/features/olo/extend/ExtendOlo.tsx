/*
 * Shows the channels of one request and lets the user tick those to extend and give them a new
 * time. The request comes from the store, while ticks and minutes live in a draft that the cards
 * change through one handler per channel type. On submission the ticked channels become actions,
 * the approver is looked up for them, and the request is sent together with the confirmation to
 * show. The submit button stays disabled until at least one channel is ticked and every ticked one
 * has a time.
 */
import { StyleSheet, View } from 'react-native';
import { ReportHeader } from '@/components/headers/ReportHeader';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { Answer } from '@/components/lists/Answer';
import { toSubmit } from '@/components/requests/access';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { useForm } from '@/components/useForm';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { getApproverDetails, isEmpty } from '@/core/utils';
import { useField, useIsSending } from '@/state/drafts';
import { useAccess } from '@/state/employee';
import { useFields } from '@/state/hooks';
import { useChoices } from '@/state/useChoices';
import { useRequest } from '@/state/useRequest';
import { confirmExtension } from '../confirmations';
import { OloStepButtons } from '../forms/OloStepButtons';
import { getSubmitter } from '../forms/submitter';
import { extendOloAction, fetchDurationListAction, fetchExtendRequestAction } from '../state';
import { ExtendOloCard } from './ExtendOloCard';
import {
  type Extended,
  type ExtendedChannel,
  enabledSubmitButton,
  getExtendActions,
} from './extension';

/**
 * Shared by all visits to the screen, so it must not be modified; change copies the channels
 * instead of writing into them.
 */
const NOTHING: { channels: Extended } = { channels: {} };

/** Extends the time that channels are off. */
export const ExtendOlo = () => {
  const requestId = useParams('ExtendOlo');
  const { accessLevel, userType } = useFields('homeState', 'accessLevel', 'userType');
  const details = useRequest(
    'OLOReportsState',
    'extendDetails',
    () => fetchExtendRequestAction(requestId),
    [requestId],
  );
  // The result isn't used here. The duration screen reads the same list, which is thus already
  // asked for before that screen opens.
  useChoices('stopOloState', 'durationList', fetchDurationListAction);
  // The request id is part of the name, so entries for one request don't turn up in the form of
  // another.
  const draft = useForm(`extendOlo ${requestId}`, NOTHING);
  const [extended] = useField(draft, 'channels');
  const access = useAccess('accessLevel');
  const isSending = useIsSending(draft);
  const [submit] = useSubmit(true, details.refresh);

  const request = details.data;
  // While there is no request the list is empty, which also keeps the submit button disabled.
  const actions = request?.actions ?? [];

  const change = (type: string) => (change: ExtendedChannel) => {
    // Reads the draft at the time of the call and not the value of the last render, because the
    // duration screen calls this handler later and a stale copy would drop changes made in
    // between.
    const { channels } = draft.read();
    // Merges into what the channel already has: { isSelected: true } followed by { newStopFor: 45
    // } gives both, and other channels stay as they are.
    draft.set('channels', { ...channels, [type]: { ...channels[type], ...change } });
  };

  const send = () => {
    if (!request) return;
    const wanted = getExtendActions(extended, actions);
    // The approver is determined from the extended actions with their new times, not from the
    // actions that are running now.
    const approver = getApproverDetails('extend_olo', accessLevel, wanted, 'extend_olo_counter');
    const body = {
      requestId: request.requestId,
      storeId: request.storeId,
      ...getSubmitter(),
      approverDetails: (!isEmpty(approver) && approver) || null,
      actions: wanted,
    };
    const isWaiting = Boolean(approver) || !access.isSure('extend_olo');
    const confirmation = confirmExtension(request, isWaiting, userType);
    submit(extendOloAction(body, confirmation, draft.id, request));
  };

  return (
    <ScrollScreenContainerHOC>
      <ReportHeader title={getText('extendOlo')} />
      <View style={styles.content}>
        <Answer
          request={details}
          isNothing={() => actions.length === 0}
          emptyText={getText('extendError')}
        >
          {(found) => (
            <>
              <StopOLORequestHeader requestId={found.requestId} storeId={found.storeId} />
              {actions.map((action) => (
                <ExtendOloCard
                  key={action.type}
                  request={found}
                  action={action}
                  extended={extended[action.type]}
                  onChange={change(action.type)}
                />
              ))}
            </>
          )}
        </Answer>
      </View>
      <OloStepButtons
        onBack={navigateBack}
        {...toSubmit(access, send)}
        isDisable={!enabledSubmitButton(extended, actions)}
        loading={isSending || access.isLoading}
      />
    </ScrollScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 20 },
});
