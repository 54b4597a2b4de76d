import type {
  MsdTicket,
  TicketFile,
  ZephTicket,
} from '../../app/features/helpDesk/details/records';
import { refuseWith } from '../core/answer';
import { minutesFrom } from '../core/clock';
import { type Call, type Handler, type Route, route } from '../core/router';
import { asSelf, storeFor } from './access';
import { documents } from './documents';
import { type StoredTicket, tickets } from './helpDesk';
import { nameComplaint } from './newTickets';

const find = ({ employee, params }: Call, isOfIt: boolean): StoredTicket => {
  const ticket = tickets.all.find(
    ({ ticketId, ticketType }) => ticketId === params.ticketId && (ticketType === 'IT') === isOfIt,
  );
  if (!ticket) return refuseWith(404, 404, `There is no ticket ${params.ticketId}`);
  storeFor(employee, ticket.storeId);
  return ticket;
};

/** The index among the store's tickets. */
const indexOf = ({ id }: StoredTicket) => Number(id) % 100;

const COMMENT = Array.from(
  { length: 20 },
  (_, day) => `${day + 1}. The supplier has checked batch ${4100 + day}.`,
).join('\n');

/** This system uses Indian time. */
const inIndia = (time?: string | null) => {
  const [date, clock] = minutesFrom(new Date(`${time}Z`), 330)
    .toISOString()
    .split('T');
  return `${date.split('-').reverse().join('-')} ${clock.slice(0, 5)}`;
};

const maintenanceOf = (ticket: StoredTicket): MsdTicket => ({
  helpDesk: `HD-${ticket.id}`,
  severity: indexOf(ticket) % 2 ? 'Minor' : 'Major',
  complaintSorce: 'Store app',
  complaintType: indexOf(ticket) === 1 ? null : 'Equipment',
});

const qualityOf = (ticket: StoredTicket): MsdTicket => ({
  crmCaseNumber: indexOf(ticket) === 2 ? null : `CRM-${ticket.id}`,
  complaintType: 'Food Quality',
  complaintCategory: 'Odd smell',
  ...(ticket.form && nameComplaint(ticket.form)),
  resolutionComment:
    ticket.ticketStatus === 'OPEN' ? null : indexOf(ticket) === 14 ? COMMENT : 'Replaced.',
});

const msdTicket: Handler = (call): MsdTicket => {
  const ticket = find(call, false);
  const { ticketType, caseNumber, ticketStatus, title, created_timestamp } = ticket;
  return {
    ticketType,
    caseNumber,
    ticketStatus,
    created_timestamp: inIndia(created_timestamp),
    updated_timestamp: inIndia(ticket.updated_timestamp),
    subject: title,
    ...(ticketType === 'QUALITY' ? qualityOf(ticket) : maintenanceOf(ticket)),
  };
};

type StoredFile = TicketFile & { fileContent?: string | null };

const sample = (fileName: string, fileType: string, path: string): StoredFile => ({
  fileName,
  fileType,
  fileContent: Buffer.from(documents[path].bytes).toString('base64'),
});

const filesOf = (ticket: StoredTicket): StoredFile[] => {
  if (ticket.form) {
    const sent: { extension: string; base64Data: string | null }[] = ticket.form.uploadAttachments;
    return sent.map(({ extension, base64Data }, index) => ({
      fileName: `attachment ${index + 1}.${extension.toLowerCase()}`,
      fileType: extension,
      fileContent: base64Data,
    }));
  }
  if (indexOf(ticket) % 3) return [];
  return [
    sample('bill #2.png', 'PNG', 'samples/counter.png'),
    sample('printer manual.pdf', 'PDF', 'samples/hygiene guide.pdf'),
    sample('counter.mp4', 'MP4', 'samples/opening.mp4'),
  ];
};

const zephTicket: Handler = (call): ZephTicket => {
  const ticket = find(call, true);
  const { ticketId, ticketStatus, title, form } = ticket;
  return {
    ticketId,
    ticketStatus,
    ticketPriority: indexOf(ticket) % 2 ? 'LOW' : 'VERY HIGH',
    created_timestamp: `${ticket.created_timestamp}Z`,
    updated_timestamp: `${ticket.updated_timestamp}Z`,
    category: { categoryName: form?.zeph_category_name ?? 'Billing' },
    title,
    description: form?.description ?? `${title} since this morning. A restart has not helped.`,
    attachment: filesOf(ticket).map(({ fileName, fileType }) => ({ fileName, fileType })),
  };
};

const attachment: Handler = (call): StoredFile => {
  const file = filesOf(find(call, true)).find(({ fileName }) => fileName === call.params.name);
  return file?.fileContent ? file : refuseWith(404, 404, 'Document not found');
};

const desk = (path: string, handler: Handler) =>
  route('gateway', 'GET', `/helpdesk-service/v1/user/${path}`, handler);

export const ticketDetailRoutes: Route[] = [
  desk('{userId}/MSDYNAMICS/ticket/{ticketId}', asSelf(msdTicket)),
  desk('{userId}/ZEPH/ticket/{ticketId}', asSelf(zephTicket)),
  desk('{ticketId}/attachments/{name}', attachment),
];
