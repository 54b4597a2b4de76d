/** The actions that begin and end a session, or say whose it is: the only ones that every slice may answer. */
export const LOGIN_USER_SUCCESS = 'LOGIN_USER_SUCCESS';
export const LOGOUT_ACTION = 'LOGOUT_ACTION';
export const LOGOUT_ACTION_SUCCESS = 'LOGOUT_ACTION_SUCCESS';
export const EMPLOYEE_STORES_KNOWN = 'EMPLOYEE_STORES_KNOWN';

/**
 * Ends the session. `byItself` tells an end that nobody asked for (a dead token, say): what the
 * employee has not sent yet must survive it.
 */
export const userLogoutAction = (byItself = false) => ({ type: LOGOUT_ACTION, byItself });

/** Somebody's stores have arrived: what was chosen of others goes. */
export const employeeStoresKnown = (payload: readonly string[]) => ({
  type: EMPLOYEE_STORES_KNOWN,
  payload,
});
