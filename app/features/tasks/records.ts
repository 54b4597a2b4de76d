import type { Attachment } from '@/components/files/addedFiles';
import type { RecipientCriteria, User } from '@/components/recipients/records';

/** A recipient and their status. */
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
  /** In lists of received tasks the first entry is the employee's own. */
  recipients: Assignment[];
}>;

export type TaskPage = Partial<{
  content: Task[];
  number: number;
  totalPages: number;
  totalElements: number;
}>;

export type TaskCount = Partial<{ open: number; critical: number; closed: number; total: number }>;
/** The counts of received and of created tasks. */
export type TaskCounts = Partial<{ forMe: TaskCount; forOthers: TaskCount }>;

export type Category = Partial<{ id: number; name: string }>;

/** A recipient's comment and files for a completed task. */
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

/** Identifies the store whose people can receive a task. */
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
