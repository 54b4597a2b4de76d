import {
  ACCESS_LEVELS,
  type INVENTORY_REQUEST_TYPES,
  type REQUEST_TYPES,
} from '@/core/constants/shared';
import { type AppState, getStore } from '@/core/store';
import { useAppState } from '@/state/hooks';

/** What people may do with channels and items that are switched off. */
export type Right = keyof typeof REQUEST_TYPES | keyof typeof INVENTORY_REQUEST_TYPES;

const levelOf = (right: Right, { homeState: { accessLevel, inventoryAccessLevel } }: AppState) =>
  accessLevel.oloAccess?.[right] ?? inventoryAccessLevel.inventoryAccess?.[right];

const has = (right: Right, state: AppState) => levelOf(right, state) !== ACCESS_LEVELS.ACCESS_NONE;

/** Whether only a number of requests needs no approval. */
export const isCounted = (right: Right) =>
  levelOf(right, getStore().getState()) === ACCESS_LEVELS.ACCESS_FULL_COUNT;

/** Whether the employee has a right. Rights that the server doesn't list are granted. */
export const may = (right: Right) => has(right, getStore().getState());

export const useMay = (right: Right) => useAppState((state) => has(right, state));
