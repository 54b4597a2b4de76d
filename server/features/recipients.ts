import type {
  CountryTree,
  RecipientCriteria,
  RecipientStore,
  RegionHierarchy,
  RolesHierarchy,
  User,
} from '../../app/components/recipients/records';
import { type Route, route } from '../core/router';
import { type Employee, organisation, type Store, storesOf } from '../organisation';
import { asSelf } from './access';

/** The new names of the roles, highest first. */
const ROLES = ['Corp User', 'RBH', 'CBH', 'CM', 'GDM', 'SM'];
const NEW_NAMES: Record<string, string> = {
  'Shift Manager': 'SM',
  DYDM: 'GDM',
  AM: 'CM',
  DM: 'CM',
  CH: 'CBH',
  ZM: 'CBH',
  RM: 'RBH',
};
const newRoleOf = ({ appRole }: Employee) => NEW_NAMES[appRole] ?? appRole;

/** Everybody below them in the organisation. */
export const subordinatesOf = ({ employeeCode }: Employee): Employee[] =>
  organisation.people
    .filter(({ reportsTo }) => reportsTo === employeeCode)
    .flatMap((one) => [one, ...subordinatesOf(one)])
    .filter(({ appRole }) => appRole);

const namesOf = (stores: Store[], level: 'region' | 'circle' | 'city') => [
  ...new Set(stores.map((store) => store[level])),
];

/** The cities are the clusters. */
const hierarchyOf = (stores: Store[]): RegionHierarchy => ({
  regions: namesOf(stores, 'region').map((region, index) => {
    const inRegion = stores.filter((store) => store.region === region);
    return {
      id: index + 1,
      name: region,
      type: 'REGION',
      circles: namesOf(inRegion, 'circle').map((circle) => {
        const clusters = namesOf(
          inRegion.filter((store) => store.circle === circle),
          'city',
        );
        return { name: circle, type: 'CIRCLE', clusters: clusters.map((name) => ({ name })) };
      }),
    };
  }),
});

/** The employee's stores in the selected clusters. */
const storesIn = (employee: Employee, { regions }: Partial<CountryTree>) =>
  storesOf(employee).filter(({ region, circle, city }) =>
    regions
      ?.find(({ name }) => name === region)
      ?.circles?.find(({ name }) => name === circle)
      ?.clusters?.some(({ name }) => name === city),
  );

/** The recipients if nobody was selected by name. */
export const peopleIn = (
  employee: Employee,
  { roles, countryTree, storeIds }: RecipientCriteria,
): Employee[] => {
  const inTree = storesIn(employee, countryTree ?? {}).map(({ storeId }) => storeId);
  const stores = storeIds ?? inTree;
  return subordinatesOf(employee).filter(
    (one) =>
      (!roles || roles.includes(newRoleOf(one))) && one.storeId.some((id) => stores.includes(id)),
  );
};

/** The entries that somebody has received, with their own recipient entry first. */
export const receivedBy = <One extends { recipients?: { recipientId?: string }[] }>(
  all: One[],
  { employeeCode }: Employee,
): One[] =>
  all.flatMap((one) => {
    const { recipients = [] } = one;
    const own = recipients.find(({ recipientId }) => recipientId === employeeCode);
    return own ? { ...one, recipients: [own, ...recipients.filter((other) => other !== own)] } : [];
  });

const userOf = ({ employeeCode, employeeName, appRole }: Employee): User => ({
  userId: employeeCode,
  name: employeeName,
  role: appRole,
});

const asks = (
  method: string,
  what: string,
  answer: (employee: Employee, body: object) => unknown,
) =>
  route(
    'gateway',
    method,
    `/user-service/v1/${what}`,
    asSelf(({ employee, body }) => answer(employee, body), 'empId'),
  );

export const recipientRoutes: Route[] = [
  asks(
    'GET',
    'user-service/user/{empId}/roles-hierarchy',
    (): RolesHierarchy =>
      Object.fromEntries(
        ROLES.map((role, index) => [
          role,
          ROLES.slice(index + 1).map((below) => ({ role: below })),
        ]),
      ),
  ),
  asks('GET', 'user-service/location/user/{empId}/region-hierarchy', (employee) =>
    hierarchyOf(storesOf(employee)),
  ),
  asks('GET', 'user-service/user/{empId}/subordinate-users', (employee) =>
    subordinatesOf(employee).map(userOf),
  ),
  asks('POST', 'store-service/user/{empId}/stores', (employee, tree): RecipientStore[] =>
    storesIn(employee, tree).map(({ storeId, address }) => ({ storeId, address })),
  ),
  route('gateway', 'POST', '/user-service/v1/user-service/stores/system/tavir/role/users', (call) =>
    organisation.people
      .filter(
        (one) =>
          call.body.roles?.includes(newRoleOf(one)) &&
          one.storeId.some((id) => call.body.storeIds?.includes(id)),
      )
      .map((one) => ({
        recipientId: one.employeeCode,
        name: one.employeeName,
        role: newRoleOf(one),
      })),
  ),
];
