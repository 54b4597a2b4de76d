import { useLayoutEffect, useState } from 'react';
import { visitDuration } from '@/core/constants/shared';
import { getNewUserRole } from '@/core/session';
import type { AppState } from '@/core/store';
import { isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { setSelectedVisitDuration } from '../state';
import { getSelectedPeriod } from '../texts';

export const [, LAST_WEEK] = visitDuration.durationData;

/** The period that all views of visits share: last week's until another one is chosen. */
export const getVisitPeriod = ({ storeBeatState }: AppState) =>
  isEmpty(storeBeatState.selectedDurationData) ? LAST_WEEK : storeBeatState.selectedDurationData;

/** Starts a screen with last week's visits, whatever was looked at before; true once it may ask. */
export const useLastWeekFirst = (isWanted = true) => {
  const dispatch = useDispatch();
  const [isSet, setSet] = useState(!isWanted);
  useLayoutEffect(() => {
    if (isSet) return;
    dispatch(setSelectedVisitDuration(LAST_WEEK));
    setSet(true);
  }, [dispatch, isSet]);
  return isSet;
};

const NO_STORES: object[] = [];

/** Who asks, and about which period: what nearly all questions about visits carry. */
export const useQuestion = () =>
  useAppState((state) => ({
    empId: state.signUpState.loggedInEmpId ?? '',
    recordPeriod: getSelectedPeriod(getVisitPeriod(state)),
    stores: state.homeState.employeeDetails?.stores ?? NO_STORES,
    role: getNewUserRole() ?? '',
  }));

/** The open tab, by its place: the first one again when another period is chosen. */
export const useTab = (period: string) => {
  const [open, setOpen] = useState({ period, tab: 0 });
  if (open.period !== period) setOpen({ period, tab: 0 });
  return [open.tab, (tab: number) => setOpen({ period, tab })] as const;
};
