import { useLayoutEffect, useState } from 'react';
import { visitDuration } from '@/core/constants/shared';
import { getNewUserRole } from '@/core/session';
import type { AppState } from '@/core/store';
import { isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { setSelectedVisitDuration } from '../state';
import { getSelectedPeriod } from '../texts';

export const [, LAST_WEEK] = visitDuration.durationData;

/** The selected period of all views; last week by default. */
export const getVisitPeriod = ({ storeBeatState }: AppState) =>
  isEmpty(storeBeatState.selectedDurationData) ? LAST_WEEK : storeBeatState.selectedDurationData;

/**
 * Resets the period to last week when a screen opens. Returns true once that is done and data can
 * be requested.
 */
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

/** The employee and the period, which nearly all requests contain. */
export const useQuestion = () =>
  useAppState((state) => ({
    empId: state.signUpState.loggedInEmpId ?? '',
    recordPeriod: getSelectedPeriod(getVisitPeriod(state)),
    stores: state.homeState.employeeDetails?.stores ?? NO_STORES,
    role: getNewUserRole() ?? '',
  }));
