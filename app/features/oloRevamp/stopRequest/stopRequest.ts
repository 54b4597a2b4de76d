import { getLoggedInEmpId } from '@/core/session';
import type { AppState } from '@/core/store';
import type { Channel, Reason, StopRequest } from '../records';
import { createNewOloStopRequest, modifyOloStopRequest } from '../state';
import { type ChannelEntry, isItemSelected } from './channelChoice';

type ReasonChoice = Pick<
  AppState['oloRevampState'],
  'oloStopReasonDetail' | 'oloStopSubReason' | 'oloStopOtherOption' | 'oloStopOtherReason'
>;

/** What the screens have chosen so far. */
export type StopChoice = ReasonChoice & Pick<AppState['oloRevampState'], 'oloStopDurationInMins'>;

/** The reason as the screens show it; empty until one is chosen. */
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

export const callNewOloCreateStopReqApi = (
  storeId: string,
  selection: ChannelEntry[],
  choice: StopChoice,
) => {
  const channels = selection.map(({ channelType }) => ({ channelType }));
  return createNewOloStopRequest(stopRequest(storeId, channels, choice, false));
};

/** What the request holds already goes along with what is added. */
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
) => {
  const channels = selection.length ? mergeChannelLists(entries, selection) : undefined;
  return modifyOloStopRequest({ ...stopRequest(storeId, channels, choice, true), oloRequestId });
};
