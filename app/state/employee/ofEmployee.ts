import { getLoggedInEmpId } from '@/core/session';
import type { AppAction } from '@/core/store';
import { requestAction } from '@/network/request';

type Id = string | null | undefined;

/**
 * Makes an action creator for a request about an employee, by default the one who is signed in.
 * Returns undefined if nobody is: the store ignores that.
 */
export const ofEmployee =
  (type: string, variable = 'employeeId', route = type) =>
  (employeeId: Id = getLoggedInEmpId()) =>
    (employeeId
      ? requestAction(type, { variables: { [variable]: employeeId }, route })
      : undefined) as AppAction;
