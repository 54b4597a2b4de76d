import type { Sent } from '@/network/request';

/** A ticket about maintenance or quality. */
export type MsdTicket = Sent<{
  /** "MAINTENANCE" or "QUALITY". */
  ticketType: string;
  caseNumber: string;
  ticketStatus: string;
  /** Such as "05-01-2024 18:30". */
  created_timestamp: string;
  updated_timestamp: string;
  complaintType: string;
  subject: string;
  // Of maintenance
  helpDesk: string;
  severity: string;
  /** Spelt as the server does. */
  complaintSorce: string;
  // Of quality
  crmCaseNumber: string;
  complaintCategory: string;
  resolutionComment: string;
}>;

export type TicketFile = Sent<{
  /** Such as "PDF". */
  fileType: string;
  fileName: string;
}>;

/** A ticket of the IT system. */
export type ZephTicket = Sent<{
  ticketId: string;
  ticketStatus: string;
  ticketPriority: string;
  created_timestamp: string;
  updated_timestamp: string;
  category: Sent<{ categoryName: string }>;
  title: string;
  description: string;
  attachment: TicketFile[];
}>;
