import type { Attachment } from '@/components/files/addedFiles';
import type { RecipientCriteria, User } from '@/components/recipients/records';

export type Recipient = Partial<{
  recipientId: string;
  name: string;
  role: string;
  /** "READ" once they have read it. */
  acknowledgement: string;
}>;

export type Announcement = Partial<{
  notificationId: number;
  message: Partial<{
    title: string;
    messageDetail: string;
    isMandatory: boolean;
    attachments: Attachment[];
  }>;
  sender: Partial<{ senderId: string; name: string; role: string }>;
  /** In lists of received announcements the employee is the first entry. */
  recipients: Recipient[];
  /** "DELETED" after its sender has deleted it. It stays in their own list. */
  status: string;
  createdDateTime: string;
}>;

export type AnnouncementPage = Partial<{ content: Announcement[]; totalElements: number }>;

export interface NewAnnouncement {
  notificationType: string;
  deliveryType: string;
  message: {
    messageDetail: string;
    messageType: string;
    title: string;
    isMandatory: boolean;
    attachments: Attachment[];
  };
  sender: { senderId: string; senderType: string; name: string; role: string };
  /** If there are any, they are the only recipients. */
  recipients: (User & { recipientId: string })[];
  status: string;
  recipientCriteria: RecipientCriteria;
}
