import { type AddedFile, toAttachments } from '@/components/files/addedFiles';
import {
  EVERYBODY,
  getCriteria,
  type Offer,
  type RecipientChoice,
} from '@/components/recipients/choice';
import { getSelf, idOf } from '@/components/recipients/users';
import { getNewUserRole } from '@/core/session';
import { getText } from '@/core/texts';
import { isEmptyString } from '@/core/utils';
import { useDraft } from '@/state/drafts';
import type { NewAnnouncement } from '../records';
import { withOthers } from '../texts';

export interface AnnouncementForm {
  title: string;
  description: string;
  isMandatory: boolean;
  attachments: AddedFile[];
  recipients: RecipientChoice;
}

export const EMPTY: AnnouncementForm = {
  title: '',
  description: '',
  isMandatory: false,
  attachments: [],
  recipients: EVERYBODY,
};

export const FORM = 'announcement';

export const useAnnouncementDraft = () => useDraft(FORM, EMPTY);

export const isComplete = ({ title, description }: AnnouncementForm) =>
  !isEmptyString(title) && !isEmptyString(description);

/** The recipients as the form shows them. */
export const showSelectedRecepients = ({ people: [first, ...others], chosen }: RecipientChoice) =>
  first
    ? withOthers(`${first.name} (${idOf(first)})`, others.length)
    : (chosen.role?.join(', ') ?? getText('All'));

/** The document service accepts only plain letters, digits and dots in names. */
export const getModifiedDocumentName = (name: string) =>
  name
    .trim()
    .replace(/[^A-Za-z0-9\s.]/g, '_')
    .replace(/\s+/g, '_');

export const createBody = (
  form: AnnouncementForm,
  offer: Pick<Offer, 'roles' | 'regions'>,
): NewAnnouncement => {
  const { userId: senderId, name } = getSelf();
  return {
    notificationType: getText('notificationType'),
    deliveryType: getText('deliveryType'),
    message: {
      messageDetail: form.description,
      messageType: getText('messageTypeAnnouncement'),
      title: form.title,
      isMandatory: form.isMandatory,
      attachments: toAttachments(form.attachments),
    },
    sender: { senderId, senderType: getText('senderType'), name, role: getNewUserRole() ?? '' },
    recipients: form.recipients.people.map((one) => ({ ...one, recipientId: idOf(one) })),
    status: getText('submitStatus'),
    recipientCriteria: getCriteria(form.recipients, offer),
  };
};
