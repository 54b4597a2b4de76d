import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { defineSlice } from '@/state/slice';

export interface ListedStore {
  storeCode: string;
  address: string;
  city: string;
  status: 'online' | 'offline';
  noOfChannel: string;
  /** Minutes. */
  duration: string;
}

declare module '@/core/store' {
  interface AppState {
    StoreDetailState: { prevStoreList: ListedStore[] };
  }
}

/** The old store picker, which only has a route, lists these; the current one lists the employee's. */
const PREVIOUS_STORES: ListedStore[] = [
  {
    storeCode: 'KRV12345',
    address: '21 Church Street',
    city: 'Bengaluru',
    status: 'offline',
    noOfChannel: '1',
    duration: '45',
  },
  {
    storeCode: 'KRV32212',
    address: '7 Park Street',
    city: 'Kolkata',
    status: 'online',
    noOfChannel: '3',
    duration: '35',
  },
];

export const storeDetailSlice = defineSlice<{ prevStoreList: ListedStore[] }>({
  name: 'StoreDetailState',
  initial: { prevStoreList: [] },
  on: {
    FETCH_STORE_DETAILS: () => ({ prevStoreList: PREVIOUS_STORES }),
    [LOGOUT_ACTION_SUCCESS]: () => ({ prevStoreList: [] }),
  },
});

export const fetchStoreDetailAction = () => ({ type: 'FETCH_STORE_DETAILS' });
