/*
 * Keeps the server's answers about roles, regions, stores and people in the slice
 * `recipientState`, and exports the calls that ask for them. Each entry in `requests` ties a
 * request type to the field that its answer fills. The fields start out empty rather than unset,
 * so `useOffer` can read them before anything has loaded.
 */
import { askGateway } from '@/network/request';
import { type RequestFields, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type { CountryTree, RecipientStore, Region, RolesHierarchy, User } from './records';

interface Answers {
  recipientRolesData: RolesHierarchy;
  getRegionData: Region[];
  /** The stores of the requested places. */
  storesData: RecipientStore[];
  recipientsData: User[];
}

declare module '@/core/store' {
  interface AppState {
    recipientState: RequestFields<Answers>;
  }
}

/** Everything that recipients can be selected from. */
export const recipients = defineSlice<RequestFields<Answers>>({
  name: 'recipientState',
  initial: requestFields<Answers>({
    recipientRolesData: {},
    getRegionData: [],
    storesData: [],
    recipientsData: [],
  }),
  omitsNulls: true,
  requests: [
    { type: 'GET_ROLES', data: 'recipientRolesData', empty: {} },
    {
      type: 'GET_REGION',
      data: 'getRegionData',
      stem: 'getRegion',
      empty: [],
      // The regions come wrapped in an object, while the field holds the bare list.
      pick: ({ regions }) => regions ?? [],
    },
    { type: 'GET_RECIPIENT_STORES', data: 'storesData', empty: [] },
    { type: 'GET_RECIPIENTS_DATA', data: 'recipientsData', empty: [] },
  ],
});

export const getRolesData = () => askGateway('GET_ROLES');
export const fetchRegionData = () => askGateway('GET_REGION');
export const fetchRecipientsData = () => askGateway('GET_RECIPIENTS_DATA');
/**
 * The one call with input: `useStores` passes the tree narrowed to the selected places.
 */
export const fetchStoresData = (data: CountryTree) =>
  askGateway('GET_RECIPIENT_STORES', { route: 'FETCH_STORE_ANNOUNCEMENT', data });
