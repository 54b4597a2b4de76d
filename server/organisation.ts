import { refuseWith } from './core/answer';
import { state } from './core/state';

export type Store = {
  storeId: string;
  storeCode: string;
  storeDesc: string;
  address: string;
  storeAddress: string;
  city: string;
  circle: string;
  region: string;
  state: string;
  storeEmail: string;
  latitude: number;
  longitude: number;
  /** Whether the app is enabled for the store's people. */
  rolledOut: boolean;
};

export type Employee = {
  employeeCode: string;
  employeeName: string;
  appRole: string;
  hrisrole: string;
  emailId: string;
  contactDetails: string;
  /** The stores they work at or oversee, the home store first. */
  storeId: string[];
  /** The employee code of their manager; "" at the top. */
  reportsTo: string;
};

type Place = Pick<Store, 'city' | 'circle' | 'region' | 'state'>;

const place = (region: string, circle: string, city: string, state: string): Place => ({
  region,
  circle,
  city,
  state,
});

const delhi = place('North', 'Delhi NCR', 'New Delhi', 'Delhi');
const noida = place('North', 'Delhi NCR', 'Noida', 'Uttar Pradesh');
const gurugram = place('North', 'Delhi NCR', 'Gurugram', 'Haryana');
const chandigarh = place('North', 'Punjab', 'Chandigarh', 'Chandigarh');
const ludhiana = place('North', 'Punjab', 'Ludhiana', 'Punjab');
const bengaluru = place('South', 'Karnataka', 'Bengaluru', 'Karnataka');
const mysuru = place('South', 'Karnataka', 'Mysuru', 'Karnataka');
const chennai = place('South', 'Tamil Nadu', 'Chennai', 'Tamil Nadu');
const pune = place('West', 'Maharashtra', 'Pune', 'Maharashtra');

const store = (
  number: number,
  storeDesc: string,
  street: string,
  where: Place,
  pinCode: number,
  latitude: number,
  longitude: number,
): Store => {
  const address = `${street}, ${storeDesc}, ${where.city} ${pinCode}`;
  return {
    storeId: `KRV${number}`,
    storeCode: `KRV${number}`,
    storeDesc,
    address,
    storeAddress: address,
    ...where,
    storeEmail: `krv${number}@tavir.example`,
    latitude,
    longitude,
    rolledOut: true,
  };
};

const stores: Store[] = [
  store(66120, 'Rajouri Garden', 'Shop 4, J Block Market', delhi, 110027, 28.6425, 77.1167),
  store(66300, 'Karol Bagh', '18/2 Ajmal Khan Road', delhi, 110005, 28.6519, 77.1909),
  store(64030, 'Saket', 'Ground Floor, Community Centre', delhi, 110017, 28.5244, 77.2066),
  store(64112, 'Dwarka', 'Plot 7, City Centre, Sector 12', delhi, 110078, 28.5921, 77.046),
  store(65008, 'Sector 18', 'G-21, Main Market', noida, 201301, 28.5708, 77.326),
  store(65041, 'Sector 62', 'Shop 3, Block C', noida, 201309, 28.628, 77.3649),
  store(65210, 'Golf Course Road', 'Unit 12, Sector 54', gurugram, 122002, 28.4421, 77.1025),
  store(65233, 'Sohna Road', 'Shop 9, Sector 49', gurugram, 122018, 28.4089, 77.0458),
  store(67015, 'Sector 35', 'SCO 441, 35-C', chandigarh, 160022, 30.7253, 76.7591),
  store(67022, 'Industrial Area', 'Plot 178, Phase 1', chandigarh, 160002, 30.7056, 76.8013),
  store(67104, 'Sarabha Nagar', '27-H Main Market', ludhiana, 141001, 30.8926, 75.8184),
  store(67118, 'Model Town', '55 Extension Road', ludhiana, 141002, 30.8846, 75.8427),
  store(71004, 'Indiranagar', '612, 100 Feet Road', bengaluru, 560038, 12.9719, 77.6412),
  store(71019, 'Koramangala', '80 Feet Road, 4th Block', bengaluru, 560034, 12.9345, 77.6266),
  store(71203, 'Devaraja', '14 Devaraj Urs Road', mysuru, 570001, 12.3106, 76.6499),
  store(72011, 'T Nagar', '32 Pondy Bazaar', chennai, 600017, 13.0405, 80.2337),
  store(72025, 'Anna Nagar', 'W-104, 2nd Avenue', chennai, 600040, 13.0878, 80.2108),
  {
    ...store(81007, 'Kothrud', 'Shop 2, Karve Road', pune, 411038, 18.5074, 73.8077),
    rolledOut: false,
  },
];

const idsIn = (region: string) =>
  stores.filter((one) => one.region === region).map(({ storeId }) => storeId);
const north = idsIn('North');
const south = idsIn('South');
const everywhere = stores.filter(({ rolledOut }) => rolledOut).map(({ storeId }) => storeId);

const HR_ROLES: Record<string, string> = {
  GDM: 'Store Manager',
  SM: 'Store Manager',
  DYDM: 'Deputy District Manager',
  DM: 'District Manager',
  AM: 'Area Manager',
  CH: 'Circle Head',
  RM: 'Regional Manager',
  'Corp User': 'Corporate Office',
};

const person = (
  employeeCode: string,
  employeeName: string,
  appRole: string,
  storeId: string[],
  reportsTo: string,
): Employee => ({
  employeeCode,
  employeeName,
  appRole,
  hrisrole: HR_ROLES[appRole] ?? (appRole || 'Team Member'),
  emailId: `${employeeName.toLowerCase().replace(' ', '.')}@tavir.example`,
  contactDetails: `98${employeeCode.padStart(8, '7')}`,
  storeId,
  reportsTo,
});

const people: Employee[] = [
  person('10010', 'Meera Rawal', 'GDM', ['KRV66120'], '10020'),
  person('10011', 'Farhan Siddiq', 'Shift Manager', ['KRV66120', 'KRV66300'], '10010'),
  person('10012', 'Lata Bisht', 'SM', ['KRV66300'], '10020'),
  person('10013', 'Jatin Oberai', 'DYDM', ['KRV66120', 'KRV64030'], '10020'),
  person('10014', 'Pooja Tandel', 'GDM', ['KRV71004'], '10021'),
  person('10020', 'Arvind Kaushal', 'DM', north, '10030'),
  person('10021', 'Sandhya Murthi', 'DM', south, '10040'),
  person('10030', 'Harleen Sodhi', 'AM', north, '10040'),
  person('10040', 'Naveen Kurup', 'CH', everywhere, '10041'),
  person('10041', 'Ritika Bhonsle', 'RM', everywhere, '10050'),
  person('10050', 'Devika Ranganath', 'Corp User', everywhere, ''),
  person('10060', 'Tushar Gokarn', 'Trainer', ['KRV66120', 'KRV71004'], '10050'),
  person('10070', 'Omkar Phadnis', 'GDM', [], '10020'),
  person('10071', 'Zoya Merchant', '', ['KRV66300'], '10020'),
  person('10072', 'Vikas Shelar', 'GDM', ['KRV81007'], '10040'),
  {
    ...person('10080', 'Anita Deshwal', 'GDM', ['KRV64112'], '10020'),
    contactDetails: '9876543210',
  },
];

export const organisation = state(() => structuredClone({ stores, people }));

export const findEmployee = (employeeCode: string) =>
  organisation.people.find((one) => one.employeeCode === employeeCode);

/** The employee with that code; anyone else's code is refused. */
export const employeeBy = (employeeCode: string): Employee =>
  findEmployee(employeeCode) ?? refuseWith(404, 1013, 'Invalid employee ID');

export const storeBy = (storeId: string): Store =>
  organisation.stores.find((one) => one.storeId === storeId) ??
  refuseWith(404, 404, `No store ${storeId}`);

export const storesOf = ({ storeId }: Employee) => storeId.map(storeBy);
