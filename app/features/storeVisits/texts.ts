import { getText } from '@/core/texts';
import { type DateValue, formatStamp } from '@/core/utils/dates';
import type { Visit, VisitPeriod } from './records';

// Times of visits are in the stores' local time, although they are marked as UTC. They must not be
// converted.

/** Such as "3:05 PM". */
export const formatDateTimeToAMPM = (stamp: DateValue): string => formatStamp(stamp, 'h:mm A');

/** Such as "3.05PM, 1 May 2024"; "" without a time. */
export const showVisitDateFormat = (stamp: DateValue): string =>
  stamp ? formatStamp(stamp, 'h.mmA, D MMMM YYYY') : '';

type Place = Pick<Visit, 'storeId' | 'storeAddress' | 'address'>;

export const getStoreWithAddress = ({ storeId = '', storeAddress, address }: Place): string =>
  [storeId, storeAddress ?? address].filter(Boolean).join(': ');

export const getRoleWithName = ({ visitorRole, visitorName = '' }: Visit): string =>
  `${getText('by')} ${visitorRole ? `${visitorRole}- ` : ''}${visitorName}`;

/** The period in the format of the requests. */
export const getSelectedPeriod = ({ value = 'THIS_YEAR' }: VisitPeriod): string => value;
