import { useRef } from 'react';
import { Linking } from 'react-native';
import { handleRecordUserInteractionForButtonClick, screens } from '@/core/analytics';
import { AppConfig } from '@/core/config';
import {
  AppModulesList,
  CreateTasksListCM,
  CreateTasksListCorp,
  CreateTasksListGDM,
} from '@/core/constants/shared';
import { findDeclared } from '@/core/feature';
import type { HomeTarget } from '@/core/home';
import { navigateBack } from '@/core/navigation';
import { isUserCbhPlusUser, isUserCM, seesVisits } from '@/core/session';
import { getText } from '@/core/texts';
import { may, type Right } from '@/state/home';
import { useAppState } from '@/state/hooks';

const isOwn = (redirection: HomeTarget) => redirection === 'Home' || redirection === 'More';

const findDoor = (redirection: HomeTarget) =>
  isOwn(redirection) ? undefined : findDeclared('homeDoors', redirection);

const isForUser = (redirection: HomeTarget) => redirection !== 'StoreVists' || seesVisits();

/** The rights that a form needs before it may be opened. */
const NEEDED: Partial<Record<HomeTarget, Right>> = {
  TurnOffOLO: 'stop_olo',
  TurnOffInventory: 'stop_inventory',
};

const isAllowed = (redirection: HomeTarget) => {
  const right = NEEDED[redirection];
  return right === undefined || may(right);
};

/** Home and More have no target. The others are shown only if a feature opens them. */
export const isOpen = ({ redirection }: { redirection: HomeTarget }) =>
  isOwn(redirection) ||
  (findDoor(redirection) !== undefined && isForUser(redirection) && isAllowed(redirection));

export const getModuleTiles = () => AppModulesList.filter(isOpen);

const getCreateTiles = () => {
  const others = isUserCbhPlusUser() ? CreateTasksListCorp : CreateTasksListGDM;
  return (isUserCM() ? CreateTasksListCM : others).filter(isOpen);
};

/** The employee's rights may arrive while the tiles are shown. */
export const useCreateTiles = () => useAppState(getCreateTiles);

const RECORDED = new Map<HomeTarget, string>([
  ['Daily', getText('dailyNew')],
  ['Aggregated', getText('aggregatedFY')],
  ['Announcement', getText('announcements')],
]);

export const openDoor = (redirection: HomeTarget) => {
  const click = RECORDED.get(redirection);
  if (click) handleRecordUserInteractionForButtonClick(screens.home.identifier, click);
  findDoor(redirection)?.();
};

/** For tiles on a sheet: closes the sheet, then opens the target. Ignores a second tap. */
export const useLeaveThrough = () => {
  const hasLeft = useRef(false);
  return (redirection: HomeTarget) => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    navigateBack();
    openDoor(redirection);
  };
};

/** The truck tracker opens in the phone's browser. */
export const openTruckTracker = async () => {
  try {
    const address = AppConfig.other.truck_tracker_service;
    if (!address) throw new Error('There is no address of the truck tracker');
    await Linking.openURL(address);
  } catch (error) {
    console.error('An error occurred', error);
  }
};
