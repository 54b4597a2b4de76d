import { asList } from '@/core/utils/asList';
import { findMade } from '@/state/arrivals';
import type { SentWrite } from '@/state/formActions';
import { nameFirst } from './users';

interface Body {
  title?: string;
  messageDetail?: string;
  attachments?: unknown[] | null;
}

interface Message {
  notificationId?: unknown;
  message?: Body | null;
  recipients?: { recipientId?: string; name?: string }[] | null;
  createdDateTime?: string | null;
}

const listIds = (people: { recipientId?: string }[]) =>
  people
    .map(({ recipientId }) => recipientId)
    .sort()
    .join();

/**
 * Looks for a task or an announcement among those that its sender has created. `named`: the recipients
 * that were chosen by name. Only the server knows who they are if they were chosen by role and place.
 */
export const findMessage = <Entry extends Message>(
  created: Entry[] | null | undefined,
  write: SentWrite,
  named: { recipientId?: string }[],
) => {
  const sent: Body = write.requestParams.data.message;
  const alike = asList(created).flatMap((record) => {
    const { notificationId: id, message, createdDateTime: madeAt } = record;
    const recipients = asList(record.recipients);
    const isSame =
      message?.title === sent.title &&
      message?.messageDetail === sent.messageDetail &&
      asList(message?.attachments).length === asList(sent.attachments).length;
    const isForThem = listIds(recipients) === listIds(named);
    if (!isSame || (named.length > 0 && !isForThem)) return [];
    const words = `“${sent.title}” to ${nameFirst(recipients)}`;
    return [{ record, id, madeAt, isCertain: isForThem, words }];
  });
  return findMade(alike, write);
};
