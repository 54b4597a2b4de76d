import { AppConstants } from '@/core/constants';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { requestAction } from '@/network/request';
import { IGNORE, type RequestFields, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type * as Inventory from '../records';
import { writes } from './writes';

interface Answers {
  /** Items that the store has switched off before. */
  prevInvReqList: Inventory.EarlierItem[];
  /** By category. Empty for stores without inventory. */
  storeInventory: NonNullable<Inventory.StoreInventory['inventory']>;
  /** "ALL" is the last entry. */
  channelList: Inventory.ChannelEntry[];
  durationList: Inventory.DurationEntry[];
  reasonList: Inventory.ReasonEntry[];
  /** Only requests and items that are still off. */
  homeInventoryState: Inventory.InventoryStatus;
}

type InventoryOffState = RequestFields<Answers>;

declare module '@/core/store' {
  interface AppState {
    inventoryOffState: InventoryOffState;
  }
}

const initial: InventoryOffState = requestFields<Answers>({
  prevInvReqList: [],
  storeInventory: {},
  channelList: [],
  durationList: [],
  reasonList: [],
  homeInventoryState: {},
});

/** Skips invalid entries, and everything if the answer isn't a list. */
const choices = (text: string) => (answer: unknown) =>
  Array.isArray(answer) ? answer.filter((entry) => entry[text]) : IGNORE;

export const getUpdatedChannelsList = (channels: Inventory.ChannelEntry[]) =>
  channels.length > 1
    ? [...channels, { id: channels.length + 1, name: AppConstants.INV_CHANNEL_ALL }]
    : channels;

const withEnd = (item: Inventory.OffItem, status?: string) => {
  const left = item.remainingTime ?? 0;
  // Only the server knows when a day ends. Otherwise the time runs once the request is approved.
  const mayWait = item.eodFlag || status === AppConstants.REQ_APPROVED_INITIATED;
  const runningTimer = !mayWait || item.runningTimer !== false;
  return left > 0 ? [{ ...item, runningTimer, end: Date.now() + left * 1000 }] : [];
};

export const formatInventoryWidgetResponse = (
  status: Inventory.InventoryStatus,
): Inventory.InventoryStatus => ({
  ...status,
  list: (status.list ?? [])
    .map((request) => ({
      ...request,
      items: (request.items ?? []).flatMap((item) => withEnd(item, request.status)),
    }))
    .filter(({ items }) => items.length > 0),
});

export const inventoryOffSlice = defineSlice<InventoryOffState>({
  name: 'inventoryOffState',
  initial,
  omitsNulls: true,
  requests: [
    {
      type: 'FETCH_INV_PREV_REQ',
      data: 'prevInvReqList',
      empty: [],
      failed: 'keep',
      pick: ({ Items = [] }) => (Array.isArray(Items) ? Items : IGNORE),
    },
    {
      type: 'FETCH_INV_STORE',
      data: 'storeInventory',
      empty: {},
      pick: ({ inventory }) => inventory ?? {},
    },
    {
      type: 'FETCH_INV_CHANNELS',
      data: 'channelList',
      failed: 'keep',
      pick: (answer) => (Array.isArray(answer) ? getUpdatedChannelsList(answer) : IGNORE),
    },
    {
      type: 'FETCH_INV_DURATION',
      data: 'durationList',
      failed: 'keep',
      pick: choices('duration'),
    },
    {
      type: 'FETCH_INV_REASON_LIST',
      data: 'reasonList',
      failed: 'keep',
      pick: choices('reason'),
    },
    {
      type: 'FETCH_INV_HOME_WIDGET',
      data: 'homeInventoryState',
      empty: {},
      pick: formatInventoryWidgetResponse,
      // Countdowns continue after a failure.
      failed: 'keep',
    },
    ...writes.map((kind) => ({
      ...kind,
      outdates: ['homeInventoryState' as const],
      tells: 'whenItemsSwitch' as const,
    })),
  ],
  on: { [LOGOUT_ACTION_SUCCESS]: () => initial },
});

const ofStore = (type: string) => (storeId: string) =>
  requestAction(type, { variables: { storeId } });

export const fetchInvPrevReqAction = ofStore('FETCH_INV_PREV_REQ');
export const fetchStoreInvAction = ofStore('FETCH_INV_STORE');
export const fetchInventoryHomeWidgetAction = ofStore('FETCH_INV_HOME_WIDGET');

export const fetchInvChannelsAction = () => requestAction('FETCH_INV_CHANNELS');
export const fetchInvDurationsAction = () => requestAction('FETCH_INV_DURATION');
export const fetchInvReasonsAction = () => requestAction('FETCH_INV_REASON_LIST');
