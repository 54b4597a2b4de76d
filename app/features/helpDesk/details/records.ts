import type { Sent } from '@/network/request';

/** A maintenance or quality ticket. */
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
  // Maintenance tickets
  helpDesk: string;
  severity: string;
  /** The server's spelling. */
  complaintSorce: string;
  // Quality tickets
  crmCaseNumber: string;
  complaintCategory: string;
  resolutionComment: string;
}>;

export type TicketFile = Sent<{
  /** Such as "PDF". */
  fileType: string;
  fileName: string;
}>;

/** An IT ticket. */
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
