import dayjs from 'dayjs';
import { OVER, sendAsSeen } from '@/components/requests/sendAsSeen';
import {
  OLO_CHANNEL_NAMES,
  OLO_CHANNEL_TYPE,
  OLO_HISTORY_STATUS,
  OLOSTATUS,
} from '@/core/constants';
import type { AppAction, AppState } from '@/core/store';
import type { TextKey } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import { durationFormat } from '@/core/utils/durations';
import { requestAction } from '@/network/request';
import { callServer } from '@/network/restService';
import { getServerTime } from '@/network/serverClock';
import { lookFor } from '@/network/tryFor';
import { Alike, findMade, getTimeSince, isMe, listed } from '@/state/arrivals';
import { getFormId } from '@/state/drafts';
import type { SentWrite } from '@/state/formActions';
import { type RequestKind, writesOf } from '@/state/requests';
import type * as Olo from '../records';
import { canResumeAll, getAskedChange } from '../requests/requestActions';
import { ALL } from '../requests/statusFilters';
import { fetchOLOStoreRequestList, getOloReqDetails, me } from './reads';

/** For what decides on a request or ends it: the older copy must not come back into the list. */
const settles = (requestId: string, isEnd = false) => ({
  requestId,
  afterwards: { type: 'CHANNEL_REQUEST_SETTLED', requestId, isEnd },
});

// `form` is the id of the draft. If the answer is lost, it identifies the write for the look-up.
export const createNewOloStopRequest = (data: Olo.StopRequest, form?: string) =>
  requestAction('CREATE_NEW_OLO_STOP_REQUEST', { data, form });
export const modifyOloStopRequest = (data: Olo.StopRequest, form?: string) =>
  requestAction('MODIFY_OLO_STOP_REQUEST', {
    variables: { requestId: data.oloRequestId },
    data,
    form,
  });

// `request` is what people see of it.
export const getOLORequestApproved = (requestId: string, request: SeenRequest) =>
  requestAction('OLO_REQUEST_APPROVED', {
    variables: { ...me(), requestId },
    fields: { ...settles(requestId), request },
    form: getFormId(`approval of channels ${requestId}`),
  });
export const getOLORequestReject = (requestId: string, request: SeenRequest) =>
  requestAction('OLO_REQUEST_REJECT', {
    variables: { ...me(), requestId },
    fields: { ...settles(requestId), request },
    form: getFormId(`rejection of channels ${requestId}`),
  });
export const oloResumeAllChannels = (requestId: string) =>
  requestAction('OLO_RESUME_ALL_CHANNELS', {
    variables: { ...me(), requestId },
    fields: settles(requestId, true),
    form: getFormId(`resumption of channels ${requestId}`),
  });
export const oloResumeSingleChannels = (data: Olo.StopRequest, requestId: string) =>
  requestAction('OLO_RESUME_SINGLE_CHANNEL', {
    variables: { requestId },
    data,
    fields: { requestId },
    form: getFormId(`resumption of ${data.channels?.[0]?.channelType} ${requestId}`),
  });

const { PENDING, MODIFICATIONAPPROVALPENDING } = OLOSTATUS;
const {
  EXTENSION_REQUEST_PLACED,
  REQUEST_APPROVED,
  REQUEST_REJECTED,
  EXTENSION_REQUEST_APPROVED,
  EXTENSION_REQUEST_REJECTED,
  REQUEST_PREMATURE_CLOSURE_PLACED,
} = OLO_HISTORY_STATUS;

const readDetails = async (requestId: string) =>
  (await callServer<Olo.RequestDetails>(getOloReqDetails(requestId))) ?? {};

/** What has happened to a request since a write was sent. */
const eventsSince = ({ oloHistory }: Olo.RequestDetails, write: SentWrite, ...types: string[]) =>
  listed(oloHistory).filter(
    ({ oloHistoryEventType, time }) =>
      types.includes(oloHistoryEventType) && getTimeSince(time, write) !== undefined,
  );

const holdsAll = (held: Olo.Channel[] | null | undefined, wanted: Olo.Channel[] = []) =>
  wanted.every(({ channelType }) => held?.some((one) => one.channelType === channelType));

/** People wait for this look at the request before they change it. */
export const RENEWAL_MS = 3000;

/**
 * A change names the channels that the request holds already. Colleagues may have resumed some since
 * the form was opened, and those must not go off again.
 */
const askForChange = async (action: AppAction) => {
  const { requestParams } = action;
  const { channels = [], oloRequestId = '' } = requestParams.data as Olo.StopRequest;
  const latest = channels.length
    ? await lookFor<Olo.RequestDetails>(RENEWAL_MS, getOloReqDetails(oloRequestId))
    : undefined;
  if (!Array.isArray(latest?.channels)) return callServer(action);
  const held = asList(latest.channels);
  const added = channels.filter(({ channelStatus }) => !channelStatus);
  const named = Object.values(OLO_CHANNEL_TYPE).flatMap((channelType) => {
    const isThis = (one: Olo.Channel) => one.channelType === channelType;
    const channelStatus = held.find(isThis)?.channelStatus || undefined;
    return channelStatus || added.some(isThis) ? { channelType, channelStatus } : [];
  });
  const data = { ...requestParams.data, channels: named };
  return callServer({ ...action, requestParams: { ...requestParams, data } });
};

const listTypes = (channels: Olo.Channel[] | null | undefined) =>
  asList(channels)
    .map(({ channelType }) => channelType)
    .sort()
    .join();

const MOST_ALIKE = 20;

/** Looks for a request among those of the store, also if it is over. */
const findStop = async (write: SentWrite) => {
  const { storeId, channels, duration, reason } = write.requestParams.data as Olo.StopRequest;
  const isThisMonth = dayjs(write.sentAt).isSame(getServerTime(), 'month');
  const wanted = {
    storeId,
    start: isThisMonth ? 'THIS_MONTH' : 'LAST_MONTH',
    statuses: ALL.statuses,
  };
  const page = await callServer<Olo.Page | null>(fetchOLOStoreRequestList(0, MOST_ALIKE, wanted));
  const alike = listed(page?.content).filter(
    (one) =>
      listTypes(one.channels) === listTypes(channels) &&
      one.reason?.reasonDetails === reason.reasonDetails,
  );
  return findMade(
    alike.map((record) => ({
      record,
      id: record.requestId,
      madeAt: record.createdTimestamp,
      isCertain:
        isMe(record.requester) && record.duration?.durationInMins === duration?.durationInMins,
      words: `${record.requester?.name ?? ''}, ${durationFormat(record.duration?.durationInMins)}`,
    })),
    write,
  );
};

/** The history doesn't tell who has asked for a change. */
const findChange = async (write: SentWrite) => {
  const { oloRequestId = '', duration } = write.requestParams.data as Olo.StopRequest;
  const details = await readDetails(oloRequestId);
  const minutes = duration?.durationInMins;
  const event = eventsSince(details, write, EXTENSION_REQUEST_PLACED).findLast(
    (one) => one.duration?.durationInMins === minutes,
  );
  if (!event) return undefined;
  const names = asList(event.channels).map(({ channelType }) => OLO_CHANNEL_NAMES[channelType]);
  return new Alike({ ...details, duration }, [...names, durationFormat(minutes)].join(', '));
};

const findDecision =
  (...decisions: string[]) =>
  async (write: SentWrite) => {
    const details = await readDetails(write.requestId);
    return !isPending(details) && eventsSince(details, write, ...decisions).length
      ? details
      : undefined;
  };

export type SeenRequest = Pick<Olo.RequestDetails, 'requestId' | 'currentStatus' | 'oloHistory'>;

const isPending = ({ currentStatus }: SeenRequest) =>
  [PENDING, MODIFICATIONAPPROVALPENDING].some((one) => one === currentStatus);

const getWish = (request: SeenRequest) => {
  const { channels, duration, reason } = getAskedChange(request) ?? {};
  const types = asList(channels).map(({ channelType }) => channelType);
  return [request.currentStatus, ...types.sort(), duration?.durationInMins, reason].join();
};

const decide = sendAsSeen<SeenRequest>(
  async ({ requestId }, read) => {
    const details = requestId ? await read<Olo.RequestDetails>(getOloReqDetails(requestId)) : null;
    if (!details?.currentStatus) return undefined;
    return isPending(details) ? details : OVER;
  },
  (seen, now) => getWish(seen) !== getWish(now),
);

/** Looks for the resumption of one channel, or of all channels of the request. */
const findResumption = async (write: SentWrite) => {
  const wanted = (write.requestParams.data as Olo.StopRequest | null)?.channels;
  const details = await readDetails(write.requestId);
  if (!wanted && canResumeAll(details)) return undefined;
  const resumed = eventsSince(details, write, REQUEST_PREMATURE_CLOSURE_PLACED).findLast(
    ({ channels }) => holdsAll(channels, wanted),
  );
  return resumed && { resumedChannels: resumed.channels };
};

type OloRevampState = AppState['oloRevampState'];
type Name = keyof OloRevampState & string;

const change = writesOf<OloRevampState>({
  isTaken: (answer) => !isEmpty(answer),
  tells: 'whenChannelsSwitch',
});
const write = (
  type: string,
  data: Name,
  called: TextKey,
  findArrived: RequestKind<OloRevampState>['findArrived'],
) => change(type, data, { called, findArrived });

export const writes = [
  {
    ...write('CREATE_NEW_OLO_STOP_REQUEST', 'createStopRequestResult', 'oloOffReq', findStop),
    recordId: 'requestId',
  },
  {
    ...write(
      'MODIFY_OLO_STOP_REQUEST',
      'modifyStopRequestResult',
      'extendOrAddChannel',
      findChange,
    ),
    ask: askForChange,
  },
  {
    ...write(
      'OLO_REQUEST_APPROVED',
      'oloRequestApprovedData',
      'approve',
      findDecision(REQUEST_APPROVED, EXTENSION_REQUEST_APPROVED),
    ),
    ask: decide,
  },
  {
    ...write(
      'OLO_REQUEST_REJECT',
      'oloRequestRejectData',
      'reject',
      findDecision(REQUEST_REJECTED, EXTENSION_REQUEST_REJECTED),
    ),
    ask: decide,
  },
  write('OLO_RESUME_ALL_CHANNELS', 'oloResumeAllData', 'resumeOlo', findResumption),
  write('OLO_RESUME_SINGLE_CHANNEL', 'oloResumeSingleData', 'resumeOlo', findResumption),
];
