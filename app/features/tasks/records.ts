import type { Attachment } from '@/components/files/attachments';
import type { RecipientCriteria, User } from '@/components/recipients/records';

/** A task as one of its recipients has it. */
export type Assignment = Partial<{
  recipientId: string;
  name: string;
  role: string;
  assignmentId: string;
  /** "UNREAD" while untouched, "DONE" once completed. */
  acknowledgement: string;
  closedDateTime: string;
}>;

export type Task = Partial<{
  notificationId: string;
  createdDateTime: string;
  taskCategory: string;
  message: Partial<{
    title: string;
    messageDetail: string;
    isCritical: boolean;
    attachments: Attachment[];
    /** Local time without a zone. */
    dueDateTime: string;
  }>;
  sender: Partial<{ senderId: string; senderType: string; name: string; role: string }>;
  /** In the lists of tasks that somebody has received their own assignment comes first. */
  recipients: Assignment[];
}>;

export type TaskPage = Partial<{
  content: Task[];
  number: number;
  totalPages: number;
  totalElements: number;
}>;

export type TaskCount = Partial<{ open: number; critical: number; closed: number; total: number }>;
/** Of the tasks that somebody has received, and of those that they have given to others. */
export type TaskCounts = Partial<{ forMe: TaskCount; forOthers: TaskCount }>;

export type Category = Partial<{ id: number; name: string }>;

/** How a recipient has completed a task. */
export type Submission = Partial<{ messageDetail: string; proofs: Attachment[] }>;

interface TaskBody {
  notificationType: string;
  deliveryType: string;
  message: {
    messageDetail: string;
    messageType: string;
    title: string;
    isCritical: boolean;
    attachments: Attachment[];
    /** YYYY-MM-DDTHH:mm:ss in local time. */
    dueDateTime: string;
  };
  taskCategory: string;
  sender: { senderId: string; senderType: string; name: string; role: string };
  assignees: (User & { recipientId: string })[];
  status: string;
}

export interface NewTask extends TaskBody {
  recipientCriteria: RecipientCriteria;
}

/** A task for the people of a store that is being visited. */
export type VisitTask = TaskBody;

/** Whose people may get such a task. */
export interface StaffQuery {
  roles: string[];
  storeIds: string[];
}
export type StaffMember = Partial<{ recipientId: string; name: string; role: string }>;

export interface SubmissionBody {
  title: string;
  messageDetail: string;
  messageType: 'SUBMISSION';
  assignmentId: string;
  proofs: Attachment[];
}
