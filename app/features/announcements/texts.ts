import type { Attachment } from '@/components/files/addedFiles';
import { getText } from '@/core/texts';
import { formattedDateTime, readTime } from '@/core/utils/dates';

const MINUTE = 60_000;

const ago = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'} ago`;

/** The age of something; after a day its date. */
export const formatTimeDifference = (time?: string, now = Date.now()) => {
  const age = now - readTime(time);
  if (Number.isNaN(age)) return '';
  // The server's clock may be ahead of the phone's.
  const minutes = Math.max(0, Math.floor(age / MINUTE));
  const hours = Math.floor(minutes / 60);
  if (hours === 0) return ago(minutes, 'min');
  return hours < 24 ? ago(hours, 'hr') : formattedDateTime(time, 'D MMM');
};

export const getAttachmentCountText = ({ length }: readonly Attachment[] = []) =>
  length ? `${length} ${getText(length === 1 ? 'attachmentSmall' : 'attachmentsSmall')}` : null;

/** A name and the number of further people. */
export const withOthers = (name = '', others = 0) =>
  others
    ? `${name} ${getText('and')} ${others} ${getText(others === 1 ? 'otherSmall' : 'othersSmall')}`
    : name;
