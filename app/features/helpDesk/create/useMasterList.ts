import type { AppAction } from '@/core/store';
import type { TextKey } from '@/core/texts';
import { asList } from '@/core/utils/asList';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import {
  fetchMsdAssetCategoryList,
  fetchMsdAssetList,
  fetchMsdComplaintCategoryList,
  fetchMsdComplaintTypeList,
  fetchMsdIssueTypeList,
  fetchMsdMaterialList,
  fetchMsdSupplierList,
  fetchZephCategoryList,
  type HelpDeskStore,
} from '../state';
import type { MasterLists } from './records';
import {
  type Choice,
  isAboutPests,
  type TicketForm,
  type TicketType,
  useTicketDraft,
} from './ticketForm';

type ChoiceField = {
  [Field in keyof TicketForm]: TicketForm[Field] extends Choice | null ? Field : never;
}[keyof TicketForm];

export interface MasterList {
  /** The form and the field that the list is for. */
  type: TicketType;
  field: ChoiceField;
  /** The slice's field, and the answer's field with the list unless the answer is the list. */
  data: keyof MasterLists;
  within?: string;
  /** The fields of an entry. */
  id: string;
  name: string;
  texts: { title: TextKey; search: TextKey; none: TextKey };
  /** Null while a selection is missing that the list depends on. */
  ask: (form: TicketForm, store: HelpDeskStore | null) => AppAction | null;
  /** The fields that a new selection resets, because they depend on it. */
  clears?: (chosen: Choice) => (keyof TicketForm)[];
}

export const MASTER_LISTS = {
  zephCategory: {
    type: 'IT',
    field: 'zephCategory',
    data: 'zephCategoryList',
    id: 'id',
    name: 'categoryName',
    texts: { title: 'selectCategory', search: 'searchByCategory', none: 'catNotAvail' },
    ask: fetchZephCategoryList,
  },
  assetCategory: {
    type: 'MAINTENANCE',
    field: 'assetCategory',
    data: 'msdAssetCategoryList',
    id: 'assetId',
    name: 'assetName',
    texts: {
      title: 'selectAssetCategory',
      search: 'searchByAssetCategory',
      none: 'assetCatNotAvail',
    },
    ask: fetchMsdAssetCategoryList,
    clears: () => ['asset', 'issueType'],
  },
  asset: {
    type: 'MAINTENANCE',
    field: 'asset',
    data: 'msdAssetList',
    id: 'assetId',
    name: 'assetName',
    texts: { title: 'selectAsset', search: 'searchByAsset', none: 'assetNotAvail' },
    ask: ({ assetCategory }, store) =>
      assetCategory && fetchMsdAssetList(store?.storeEmail ?? '', assetCategory.id),
  },
  issueType: {
    type: 'MAINTENANCE',
    field: 'issueType',
    data: 'msdIssueTypeList',
    id: 'issueId',
    name: 'issueName',
    texts: { title: 'selectIssueType', search: 'searchByIssueType', none: 'issueTypeNotAvail' },
    ask: ({ assetCategory }) => assetCategory && fetchMsdIssueTypeList(assetCategory.id),
  },
  complaintType: {
    type: 'QUALITY',
    field: 'complaintType',
    data: 'msdComplaintTypeList',
    within: 'value',
    id: 'complaintTypeId',
    name: 'complaintTypeName',
    texts: {
      title: 'selectComplaintType',
      search: 'searchByComplaintType',
      none: 'compTypeNotAvail',
    },
    ask: fetchMsdComplaintTypeList,
    clears: (complaintType) =>
      isAboutPests({ complaintType })
        ? ['complaintCategory', 'material', 'supplier', 'batchNo']
        : ['complaintCategory'],
  },
  complaintCategory: {
    type: 'QUALITY',
    field: 'complaintCategory',
    data: 'msdComplaintCategoryList',
    within: 'complaintCategoryList',
    id: 'complaintCategoryId',
    name: 'complaintCategoryName',
    texts: {
      title: 'selectComplaintCategory',
      search: 'searchByComplaintCategory',
      none: 'compCatNotAvail',
    },
    ask: ({ complaintType }) =>
      complaintType && fetchMsdComplaintCategoryList({ complaintTypeId: complaintType.id }),
  },
  material: {
    type: 'QUALITY',
    field: 'material',
    data: 'msdMaterialList',
    id: 'material_id',
    name: 'material_name',
    texts: { title: 'selectMaterial', search: 'searchByMaterial', none: 'materialNotAvail' },
    ask: (_, store) => fetchMsdMaterialList({ storeEmailId: store?.storeEmail ?? '' }),
    clears: () => ['supplier'],
  },
  supplier: {
    type: 'QUALITY',
    field: 'supplier',
    data: 'msdSupplierList',
    id: 'accountid',
    name: 'name',
    texts: { title: 'selectSupplier', search: 'searchBySupplier', none: 'supplierNotAvail' },
    ask: ({ material }) => material && fetchMsdSupplierList({ materialId: material.id }),
  },
} satisfies Record<string, MasterList>;

const isWord = (value: unknown): value is Choice['id'] =>
  (typeof value === 'string' && value !== '') || typeof value === 'number';

/** Skips entries without an id or a name. */
export const toChoices = (answer: unknown, id: string, name: string): Choice[] =>
  asList(answer as (Record<string, unknown> | null)[]).flatMap((entry) => {
    const [key, text] = [entry?.[id], entry?.[name]];
    return isWord(key) && isWord(text) ? [{ id: key, name: String(text) }] : [];
  });

/** Loads a list for the current store and the earlier selections. */
export const useMasterList = (which: keyof typeof MASTER_LISTS) => {
  const { type, data, within, id, name, ask }: MasterList = MASTER_LISTS[which];
  const { selectedHelpDeskStore: store } = useFields('helpDeskState', 'selectedHelpDeskStore');
  const draft = useTicketDraft(type);
  const action = ask(draft.read(), store);
  const request = useRequest('helpDeskState', data, action && (() => action), [
    action?.requestParams.url,
  ]);
  const answer = within ? (request.data as Record<string, unknown>)[within] : request.data;
  return { draft, request, choices: toChoices(answer, id, name) };
};
