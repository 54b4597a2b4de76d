import type { CreatedTicket, MasterLists } from '../../app/features/helpDesk/create/records';
import { refuseWith } from '../core/answer';
import { type Fields, type Handler, type Route, route } from '../core/router';
import { storesOf } from '../organisation';
import { asSelf, denied, storeFor } from './access';
import { raise, type TicketType } from './helpDesk';

const CATEGORIES: MasterLists['helpDeskCategoryList'] = [
  { categoryId: 1, categoryName: 'Software/Application', type: 'ZEPH', subType: null },
  { categoryId: 2, categoryName: 'Billing Counter', type: 'ZEPH', subType: null },
  { categoryId: 3, categoryName: 'Maintenance', type: 'MSDYNAMICS', subType: 'MAINTENANCE' },
  { categoryId: 4, categoryName: 'Quality & Food Safety', type: 'MSDYNAMICS', subType: 'QUALITY' },
];

const ZEPH_CATEGORIES = ['Billing', 'Login', 'Network', 'Printer', 'Store Phone', 'Other'];

/** Each store has its own assets. One category has none. */
const ASSETS: Record<string, string[]> = {
  Oven: ['Conveyor Oven 1', 'Conveyor Oven 2', 'Toaster'],
  Refrigeration: ['Walk-in Chiller', 'Deep Freezer', 'Ice Cube Machine'],
  'Fire Safety': ['Fire Extinguisher', 'Smoke Detector'],
  Electrical: ['Generator', 'Main Panel', 'Sign Board'],
  'Civil Work': [],
};
const ISSUES: Record<string, string[]> = {
  Oven: ['Does not heat', 'Belt is stuck', 'Odd noise'],
  Refrigeration: ['Does not cool', 'Leaks', 'Door does not close'],
  'Fire Safety': ['Expired', 'Damaged'],
  Electrical: ['No power', 'Sparks', 'Trips often'],
  'Civil Work': ['Seepage', 'Broken tiles', 'Door or shutter'],
};

const COMPLAINTS: Record<string, string[]> = {
  'Food Quality': ['Odd smell', 'Odd taste', 'Discoloured'],
  Packaging: ['Leaking', 'Crushed', 'Label missing'],
  'Foreign Object': ['Plastic', 'Hair', 'Metal'],
  'Pest Control': ['Cockroaches', 'Rodents', 'Flies'],
};

const SUPPLIERS: Record<string, string[]> = {
  'Mozzarella Cheese': ['Anvik Dairy', 'Pellora Foods'],
  'Burger Buns': ['Brisal Bakers'],
  'Tomato Sauce': ['Pellora Foods', 'Sundar Farms', 'Kevani Sauces'],
  'Chicken Strips': ['Maruth Poultry'],
  Lettuce: ['Sundar Farms', 'Green Leaf Growers'],
};

const numbered = (start: string, names: readonly string[]) =>
  names.map((name, index) => ({ id: `${start}-${index + 1}`, name }));

/** The names below an entry with this number. */
const under = (start: string, table: Record<string, string[]>, id: string) => {
  const found = numbered(start, Object.keys(table)).find((one) => one.id === id);
  return found ? numbered(id, table[found.name]) : refuseWith(404, 404, `Nothing has the id ${id}`);
};

/** The names of the selected entries. */
export const nameComplaint = ({ complaintType: type, complaintCategory: category }: Fields) => {
  const found = numbered('CT', Object.keys(COMPLAINTS)).find(({ id }) => id === type);
  const categories = found ? numbered(found.id, COMPLAINTS[found.name]) : [];
  return {
    complaintType: found?.name,
    complaintCategory: categories.find(({ id }) => id === category)?.name,
  };
};

const assetsOf: Handler = ({ employee, query }): MasterLists['msdAssetList'] => {
  const { storeId } =
    storesOf(employee).find(({ storeEmail }) => storeEmail === query.storeEmailId) ?? denied();
  return under('AC', ASSETS, query.categoryId).map(({ id, name }) => ({
    assetId: `${storeId}-${id}`,
    assetName: `${name} (${storeId.slice(-3)})`,
  }));
};

const REQUIRED: Record<TicketType, string[]> = {
  IT: ['title', 'description', 'zeph_category_name', 'uploadAttachments'],
  MAINTENANCE: ['description', 'assetCategory', 'issueType'],
  QUALITY: [
    'title',
    'description',
    'complaintType',
    'complaintCategory',
    'manufacturingDate',
    'expiryDate',
    'commissaryReceivingDate',
  ],
};

const create: Handler = ({ employee, body, now }): CreatedTicket => {
  const ticketType = body.ticketType as TicketType;
  const missing = REQUIRED[ticketType]?.filter((field) => !body[field]);
  if (!missing) return refuseWith(400, 400, `There are no tickets of type ${ticketType}`);
  if (missing.length) return refuseWith(400, 400, `The ticket lacks ${missing.join(', ')}`);
  const { storeId } = storeFor(employee, body.reporter?.storeId);
  const { ticketId, title } = raise(storeId, ticketType, body, now);
  return { ticketId, ticketType, title, description: body.description };
};

const desk = (path: string, handler: Handler) =>
  route('gateway', 'GET', `/helpdesk-service/v1/${path}`, handler);

export const newTicketRoutes: Route[] = [
  desk('categories/categorymap', () => CATEGORIES),
  desk('user/zeph/categories', () =>
    ZEPH_CATEGORIES.map((categoryName, index) => ({ id: index + 1, categoryName })),
  ),
  desk('msd/asset-categories', () =>
    numbered('AC', Object.keys(ASSETS)).map(({ id, name }) => ({ assetId: id, assetName: name })),
  ),
  desk('msd/store/assets', assetsOf),
  desk('msd/issue-types/category/{id}', ({ params }) =>
    under('AC', ISSUES, params.id).map(({ id, name }) => ({ issueId: id, issueName: name })),
  ),
  desk('msd/fetch/complaint/types', () => ({
    value: numbered('CT', Object.keys(COMPLAINTS)).map(({ id, name }) => ({
      complaintTypeId: id,
      complaintTypeName: name,
    })),
  })),
  desk('msd/fetch/complaint/categories/complaintTypeId/{id}', ({ params }) => ({
    complaintCategoryList: under('CT', COMPLAINTS, params.id).map(({ id, name }) => ({
      complaintCategoryId: id,
      complaintCategoryName: name,
    })),
  })),
  desk('msd/store/materials', () =>
    numbered('MT', Object.keys(SUPPLIERS)).map(({ id, name }) => ({
      material_id: id,
      material_name: name,
    })),
  ),
  desk('msd/store/material/suppliers', ({ query }) =>
    under('MT', SUPPLIERS, query.materialId).map(({ id, name }) => ({ accountid: id, name })),
  ),
  route('gateway', 'POST', '/helpdesk-service/v1/user/{userId}/ticket', asSelf(create)),
];
