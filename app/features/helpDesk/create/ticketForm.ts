import { type AddedFile, MEGABYTE } from '@/components/files/addedFiles';
import { DOCUMENT_UPLOAD_SIZE, HELPDESK_MAX_UPLOAD_SIZE } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { isEmptyString } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { useDraft } from '@/state/drafts';
import { useFields } from '@/state/hooks';
import type { HelpDeskStore } from '../state';

export type TicketType = 'IT' | 'MAINTENANCE' | 'QUALITY';

/** An entry of a list. */
export interface Choice {
  id: string | number;
  name: string;
}

/** The fields of all forms. Each form uses some of them. */
export interface TicketForm {
  title: string;
  description: string;
  // IT tickets
  zephCategory: Choice | null;
  attachments: AddedFile[];
  // Maintenance tickets
  assetCategory: Choice | null;
  asset: Choice | null;
  issueType: Choice | null;
  // Quality tickets
  complaintType: Choice | null;
  complaintCategory: Choice | null;
  material: Choice | null;
  supplier: Choice | null;
  batchNo: string;
  /** Days such as "2024-03-05". */
  manufacturingDate: string;
  expiryDate: string;
  commissaryReceivingDate: string;
}

export const EMPTY: TicketForm = {
  title: '',
  description: '',
  zephCategory: null,
  attachments: [],
  assetCategory: null,
  asset: null,
  issueType: null,
  complaintType: null,
  complaintCategory: null,
  material: null,
  supplier: null,
  batchNo: '',
  manufacturingDate: '',
  expiryDate: '',
  commissaryReceivingDate: '',
};

/** Each store has drafts of its own, because the choices depend on the store. */
export const useFormName = (type: TicketType) => {
  const { selectedHelpDeskStore } = useFields('helpDeskState', 'selectedHelpDeskStore');
  return `ticket ${type} ${selectedHelpDeskStore?.storeId ?? ''}`;
};

export const useTicketDraft = (type: TicketType) => useDraft(useFormName(type), EMPTY);

const PEST_CONTROL = 'Pest Control';

/** Tickets about pests have no material. */
export const isAboutPests = ({ complaintType }: Pick<TicketForm, 'complaintType'>) =>
  complaintType?.name === PEST_CONTROL;

const has = (text: string, least: number) => !isEmptyString(text) && text.length >= least;

export const LEAST = { title: 10, zephDescription: 20, description: 10 };

/** Whether all required fields are filled in. The store may have no assets of the category. */
export const isComplete: Record<TicketType, (form: TicketForm, hasAssets: boolean) => boolean> = {
  IT: ({ title, description, zephCategory }) =>
    has(title, LEAST.title) && has(description, LEAST.zephDescription) && zephCategory !== null,
  MAINTENANCE: ({ description, assetCategory, asset, issueType }, hasAssets) =>
    has(description, LEAST.description) &&
    assetCategory !== null &&
    (asset !== null || !hasAssets) &&
    issueType !== null,
  QUALITY: (form) =>
    has(form.title.trim(), LEAST.title) &&
    has(form.description.trim(), LEAST.description) &&
    form.complaintType !== null &&
    form.complaintCategory !== null &&
    (isAboutPests(form) ||
      (form.material !== null && form.supplier !== null && !isEmptyString(form.batchNo))) &&
    [form.manufacturingDate, form.expiryDate, form.commissaryReceivingDate].every(Boolean),
};

/** The reason why a file is too large; undefined if it fits. */
export const refuseFile = (size: number, held: number) => {
  if (size > DOCUMENT_UPLOAD_SIZE * MEGABYTE) return getText('docSizeExceeds');
  if (held + size > HELPDESK_MAX_UPLOAD_SIZE * MEGABYTE) return getText('totalSizeExceeds');
};

const writeDay = (day: string) => formattedDateTime(day, 'MM-DD-YYYY');

const CATEGORY_NAMES: Record<TicketType, string> = {
  IT: 'Software/Application',
  MAINTENANCE: 'Maintenance',
  QUALITY: 'Quality & Food Safety',
};

/** The body of the request. Further fields depend on the type. */
export interface NewTicket {
  ticketType: TicketType;
  reporter: HelpDeskStore & { reporterType: 'STORE' };
  category: { categoryName: string };
  title?: string;
  description: string;
}

const createFields: Record<
  TicketType,
  (form: TicketForm) => Pick<NewTicket, 'title' | 'description'>
> = {
  IT: ({ attachments, zephCategory, title, description }) => ({
    uploadAttachments: attachments,
    zeph_category_name: zephCategory?.name,
    title,
    description,
  }),
  MAINTENANCE: ({ description, assetCategory, asset, issueType }) => ({
    description,
    assetCategory: assetCategory?.id,
    assetId: asset?.id ?? null,
    issueType: issueType?.id,
  }),
  QUALITY: (form) => ({
    batchNo: form.batchNo || undefined,
    title: form.title,
    description: form.description,
    complaintType: form.complaintType?.id,
    complaintCategory: form.complaintCategory?.id,
    material: form.material?.id,
    supplier: form.supplier?.id,
    manufacturingDate: writeDay(form.manufacturingDate),
    expiryDate: writeDay(form.expiryDate),
    commissaryReceivingDate: writeDay(form.commissaryReceivingDate),
  }),
};

export const createBody = (
  type: TicketType,
  form: TicketForm,
  { storeId, storeEmail }: HelpDeskStore,
): NewTicket => ({
  ticketType: type,
  reporter: { reporterType: 'STORE', storeId, storeEmail },
  category: { categoryName: CATEGORY_NAMES[type] },
  ...createFields[type](form),
});
