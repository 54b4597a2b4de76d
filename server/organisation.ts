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
const kolkata = place('East', 'Bengal', 'Kolkata', 'West Bengal');
const howrah = place('East', 'Bengal', 'Howrah', 'West Bengal');
const bhubaneswar = place('East', 'Odisha', 'Bhubaneswar', 'Odisha');
const ranchi = place('East', 'Jharkhand', 'Ranchi', 'Jharkhand');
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
  store(91001, 'Park Street', '17 Park Street', kolkata, 700016, 22.5535, 88.352),
  store(91002, 'Gariahat', '208 Rash Behari Avenue', kolkata, 700019, 22.5193, 88.3659),
  store(91003, 'Salt Lake Sector 5', 'Block EP, Plot 3', kolkata, 700091, 22.576, 88.4339),
  store(91004, 'New Town', 'Shop 11, Axis Mall', kolkata, 700156, 22.5797, 88.4603),
  store(91005, 'Behala', '112 Diamond Harbour Road', kolkata, 700034, 22.4986, 88.3103),
  store(91006, 'Ballygunge', '6 Ballygunge Circular Road', kolkata, 700019, 22.528, 88.366),
  store(91007, 'Dum Dum', 'Unit 4, Jessore Road', kolkata, 700028, 22.623, 88.42),
  store(91008, 'Shyambazar', '1 Bhupen Bose Avenue', kolkata, 700004, 22.601, 88.373),
  store(91009, 'Lake Town', 'Block A, 233', kolkata, 700089, 22.605, 88.403),
  store(91010, 'Jadavpur', '8B Raja S C Mullick Road', kolkata, 700032, 22.4955, 88.3709),
  store(91011, 'Tollygunge', '45 Prince Anwar Shah Road', kolkata, 700033, 22.501, 88.351),
  store(91012, 'Esplanade', '5 Chowringhee Place', kolkata, 700013, 22.5645, 88.352),
  store(91013, 'Shibpur', '320 G T Road', howrah, 711102, 22.57, 88.311),
  store(91014, 'Liluah', '14 Station Road', howrah, 711204, 22.621, 88.338),
  store(91015, 'Salkia', '77 Dr Abani Dutta Road', howrah, 711106, 22.6, 88.348),
  store(91016, 'Saheed Nagar', 'Plot 55, Janpath', bhubaneswar, 751007, 20.288, 85.844),
  store(91017, 'Patia', 'Shop 2, Nandankanan Road', bhubaneswar, 751024, 20.354, 85.819),
  store(91018, 'Jaydev Vihar', 'N-3, IRC Village', bhubaneswar, 751015, 20.298, 85.818),
  store(91019, 'Old Town', '9 Lewis Road', bhubaneswar, 751002, 20.245, 85.84),
  store(91020, 'Khandagiri', '21 Kolathia Square', bhubaneswar, 751030, 20.259, 85.786),
  store(91021, 'Main Road', '3 Albert Ekka Chowk', ranchi, 834001, 23.37, 85.325),
  store(91022, 'Lalpur', 'Circular Road 12', ranchi, 834001, 23.373, 85.338),
  store(91023, 'Doranda', '40 South Office Para', ranchi, 834002, 23.335, 85.322),
  store(91024, 'Kanke Road', 'Shop 6, Gandhi Nagar', ranchi, 834008, 23.401, 85.317),
  store(91025, 'Harmu', 'H-18 Harmu Housing Colony', ranchi, 834002, 23.354, 85.302),
  {
    ...store(81007, 'Kothrud', 'Shop 2, Karve Road', pune, 411038, 18.5074, 73.8077),
    rolledOut: false,
  },
];

const idsIn = (region: string) =>
  stores.filter((one) => one.region === region).map(({ storeId }) => storeId);
const north = idsIn('North');
const south = idsIn('South');
const east = idsIn('East');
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
  person('10015', 'Ishaan Vohra', 'GDM', ['KRV66120'], '10020'),
  person('10016', 'Bidisha Lahiri', 'DYDM', east, '10022'),
  person('10017', 'Kiran Shetty', 'GDM', ['KRV71019'], '10021'),
  person('10018', 'Divya Raman', 'DYDM', ['KRV71203', 'KRV72011', 'KRV72025'], '10021'),
  person('10020', 'Arvind Kaushal', 'DM', north, '10030'),
  person('10021', 'Sandhya Murthi', 'DM', south, '10040'),
  person('10022', 'Pranab Mohanty', 'DM', east, '10040'),
  person('10030', 'Harleen Sodhi', 'AM', north, '10040'),
  person('10031', 'Gaurav Nanda', 'AM', ['KRV66300', 'KRV66120', 'KRV64112', 'KRV64030'], '10040'),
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

/** Returns the employee with this code; refuses unknown ones. */
export const employeeBy = (employeeCode: string): Employee =>
  findEmployee(employeeCode) ?? refuseWith(404, 1013, 'Invalid employee ID');

export const nameAndRole = (employeeCode: string) => {
  const { employeeName: name, appRole: role } = employeeBy(employeeCode);
  return { name, role };
};

export const storeBy = (storeId: string): Store =>
  organisation.stores.find((one) => one.storeId === storeId) ??
  refuseWith(404, 404, `No store ${storeId}`);

export const storesOf = ({ storeId }: Employee) => storeId.map(storeBy);
