import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { getApproverDetails } from '@/core/utils';
import type { Access } from '@/state/employee';
import type { Channel, Reason, StopRequest } from '../records';
import { createNewOloStopRequest, modifyOloStopRequest } from '../state';
import { type ChannelEntry, isItemSelected } from './channelChoice';

interface ReasonChoice {
  oloStopReasonDetail: string | null;
  oloStopSubReason: string | null;
  oloStopOtherOption: boolean;
  oloStopOtherReason: string | null;
}

export interface StopChoice extends ReasonChoice {
  oloStopDurationInMins: number;
}

/** The fields of the form. */
export interface StopForm extends StopChoice {
  /** The types of the selected channels, in the order of selection. */
  channels: string[];
}

export const EMPTY: StopForm = {
  channels: [],
  oloStopReasonDetail: null,
  oloStopSubReason: null,
  oloStopOtherOption: false,
  oloStopOtherReason: null,
  oloStopDurationInMins: AppConstants.OLO_CREATE_REQ_MIN_DURATION,
};

/** The reason as the screens show it; empty until one is selected. */
export const getSelectedReason = (choice: ReasonChoice) =>
  [
    choice.oloStopReasonDetail,
    choice.oloStopOtherOption ? choice.oloStopOtherReason : choice.oloStopSubReason,
  ]
    .filter(Boolean)
    .join(' - ');

export const getReasonObject = (choice: ReasonChoice): Reason => {
  const { oloStopReasonDetail: reasonDetails, oloStopSubReason: subReason } = choice;
  if (choice.oloStopOtherOption) {
    return { reasonDetails, other: true, otherReason: choice.oloStopOtherReason };
  }
  return subReason ? { reasonDetails, subReason } : { reasonDetails };
};

const stopRequest = (
  storeId: string,
  channels: Channel[] | undefined,
  choice: StopChoice,
  extendRequest: boolean,
): StopRequest => ({
  storeId,
  channels,
  reason: getReasonObject(choice),
  duration: { durationInMins: choice.oloStopDurationInMins },
  requester: { userId: getLoggedInEmpId() },
  extendRequest,
});

/** Whether somebody may have to approve it. Ask before it is sent, which may use up a free request. */
export const needsApproval = (
  kind: 'stop_olo' | 'extend_olo',
  choice: StopChoice,
  { isSure }: Pick<Access, 'isSure'>,
) => {
  const { oloStopDurationInMins: duration, oloStopReasonDetail: reason } = choice;
  const { accessLevel } = getStore().getState().homeState;
  const asked = [{ duration, stopFor: duration, reason }];
  return !isSure(kind) || getApproverDetails(kind, accessLevel, asked, `${kind}_counter`) !== '';
};

export const callNewOloCreateStopReqApi = (
  storeId: string,
  selection: ChannelEntry[],
  choice: StopChoice,
  form?: string,
) => {
  const channels = selection.map(({ channelType }) => ({ channelType }));
  return createNewOloStopRequest(stopRequest(storeId, channels, choice, false), form);
};

/** The server expects all channels of the request, not only the new ones. */
const mergeChannelLists = (entries: ChannelEntry[], selection: ChannelEntry[]): Channel[] =>
  entries
    .filter((entry) => entry.channelStatus || isItemSelected(selection, entry))
    .map(({ channelType, channelStatus }) => ({ channelType, channelStatus }));

export const callNewOloModifyStopReqApi = (
  storeId: string,
  selection: ChannelEntry[],
  choice: StopChoice,
  entries: ChannelEntry[],
  oloRequestId: string,
  form?: string,
) => {
  const channels = selection.length ? mergeChannelLists(entries, selection) : undefined;
  const data = { ...stopRequest(storeId, channels, choice, true), oloRequestId };
  return modifyOloStopRequest(data, form);
};
