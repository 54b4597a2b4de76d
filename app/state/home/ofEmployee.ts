import { getLoggedInEmpId } from '@/core/session';
import type { AppAction } from '@/core/store';
import { requestAction } from '@/network/request';

type Id = string | null | undefined;

/** Asks about an employee; nothing while nobody is signed in. */
export const ofEmployee =
  (type: string, variable = 'employeeId', route = type) =>
  (employeeId: Id = getLoggedInEmpId()) =>
    (employeeId
      ? requestAction(type, { variables: { [variable]: employeeId }, route })
      : undefined) as AppAction;
