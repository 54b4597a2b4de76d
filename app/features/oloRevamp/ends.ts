// The times at which channels are switched on again, in milliseconds
import dayjs from 'dayjs';
import { getChannelRequest } from './channels';
import type { LiveStatus, RequestEntry, Time } from './records';
import { canResumeAll } from './requests/requestActions';

const toEnd = (time?: Time | null) => dayjs(time ?? null).valueOf();

type Lasting = Pick<RequestEntry, 'duration'>;

export const getEnds = (stores: Lasting[]) =>
  stores.map(({ duration }) => toEnd(duration?.endTime));

export const getEndsOfRunning = (requests: (Lasting & Pick<RequestEntry, 'currentStatus'>)[]) =>
  getEnds(requests.filter(canResumeAll));

export const getResumingTimes = ({ channelStatus }: LiveStatus) =>
  (channelStatus ?? [])
    .filter(({ status }) => !status)
    .map((channel) => toEnd(getChannelRequest(channel)?.resumingAt));
