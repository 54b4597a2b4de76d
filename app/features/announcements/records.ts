import type { Attachment } from '@/components/files/attachments';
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
  /** In the lists of what somebody has received they come first. */
  recipients: Recipient[];
  /** "DELETED" once its sender has deleted it: their own list keeps it. */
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
  /** If there are any, they get it and nobody else. */
  recipients: (User & { recipientId: string })[];
  status: string;
  recipientCriteria: RecipientCriteria;
}
