/** Actions that start or end a session. Every slice may react to them. */
export const LOGIN_USER_SUCCESS = 'LOGIN_USER_SUCCESS';
export const LOGOUT_ACTION = 'LOGOUT_ACTION';
export const LOGOUT_ACTION_SUCCESS = 'LOGOUT_ACTION_SUCCESS';
export const EMPLOYEE_STORES_KNOWN = 'EMPLOYEE_STORES_KNOWN';

/**
 * Ends the session. `byItself` is true when nobody asked for it, such as for an expired token:
 * unsent data must survive that.
 */
export const userLogoutAction = (byItself = false) => ({ type: LOGOUT_ACTION, byItself });

/** The employee's stores are known: each slice drops choices of other stores. */
export const employeeStoresKnown = (payload: readonly string[]) => ({
  type: EMPLOYEE_STORES_KNOWN,
  payload,
});
