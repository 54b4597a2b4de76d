/*
 * Serves sign-in, sign-up, password, help and rating requests from one in-memory account per
 * employee. Handlers reach an account through lookups that refuse unfitting stages, and the code
 * after a refusal relies on `refuse` and `refuseWith` not returning. A one-time password has to be
 * sent, verified and then spent, in that order, before a password is set by sign-up or update.
 * Accounts and one-time passwords start afresh at a reset, whereas sessions live in `tokens` and
 * outlast it.
 */
import { refuse, refuseWith } from '../core/answer';
import { openRoute, type Route, route } from '../core/router';
import { state } from '../core/state';
import { tokens } from '../core/tokens';
import { type Employee, employeeBy, organisation } from '../organisation';

export const DEMO_PASSWORD = 'Tavir@123';
/** Replaces the code that would arrive by text message. */
export const DEMO_OTP = '123456';

/**
 * The stage moves from "new" through "created" to "signedUp" and "deleted"; nothing here leads out
 * of "deleted" except a reset.
 */
type Account = {
  password: string;
  /** YYYY-MM-DD */
  dateOfBirth: string;
  /** "new": known to the operator only; "created": sign-up started. */
  stage: 'new' | 'created' | 'signedUp' | 'deleted';
  /**
   * Null until a rating is submitted.
   */
  rating: number | null;
  feedback: string;
  isFeedbackSkipped: boolean;
};

/**
 * The one employee who starts as "new" and can therefore register; for the others `POST /v1/users`
 * answers 409.
 */
const NOT_SIGNED_UP = '10080';
const NOT_RATED = '10014';

/**
 * A reset puts new `byEmployee` and `otps` objects into the same outer object. Read both through
 * `accounts` each time, because a kept reference would point to the old data.
 */
const accounts = state(() => {
  const byEmployee: Record<string, Account> = {};
  for (const { employeeCode } of organisation.people) {
    byEmployee[employeeCode] = {
      password: DEMO_PASSWORD,
      dateOfBirth: '1990-05-12',
      stage: employeeCode === NOT_SIGNED_UP ? 'new' : 'signedUp',
      rating: null,
      feedback: '',
      isFeedbackSkipped: employeeCode !== NOT_RATED,
    };
  }
  // The state of one-time passwords, by "<flow> <employee id>".
  return { byEmployee, otps: {} as Record<string, 'sent' | 'verified'> };
});

/** Returns the account unless it is unknown or deleted. */
export const accountOf = (employeeId: string): Account => {
  const account = accounts.byEmployee[employeeBy(String(employeeId)).employeeCode];
  return account.stage === 'deleted' ? refuseWith(404, 1135, 'Account not found') : account;
};

/**
 * Accounts that are "new" or "created" get the same 404 as deleted ones.
 */
const signedUpAccountOf = (employeeId: string) => {
  const account = accountOf(employeeId);
  return account.stage === 'signedUp' ? account : refuseWith(404, 1135, 'Account not found');
};

/**
 * The comparison is strict, so an id sent as a number is refused even if its digits match.
 */
const ownAccount = (employee: Employee, employeeId: string) =>
  employee.employeeCode === employeeId
    ? signedUpAccountOf(employeeId)
    : refuseWith(403, 1065, 'Access is denied');

/**
 * Requests carry passwords in Base64 while accounts hold them decoded, like `DEMO_PASSWORD`. A
 * password from a body has to pass through here before it is compared or stored.
 */
const decodePassword = (password: unknown) => Buffer.from(String(password), 'base64').toString();

/**
 * Compares plain text, so "12-05-1990" fails against "1990-05-12" although the day is the same.
 */
const checkBirth = (account: Account, dateOfBirth: string) => {
  if (account.dateOfBirth !== dateOfBirth) {
    refuseWith(400, 1201, 'The date of birth does not match our records');
  }
};

/**
 * Resending comes here too and sets a verified code back to "sent", so it has to be verified
 * again.
 */
const sendOtp = (flow: string, employeeId: string) => {
  accountOf(employeeId);
  accounts.otps[`${flow} ${employeeId}`] = 'sent';
};

/**
 * Needs an earlier `sendOtp` for the same flow and employee. Once `spendOtp` has removed the
 * entry, even the right code is refused until another is sent.
 */
const checkOtp = (flow: string, { employeeId, OTP }: { employeeId?: string; OTP?: string }) => {
  const key = `${flow} ${employeeId}`;
  if (!accounts.otps[key] || OTP !== DEMO_OTP) refuseWith(400, 1202, 'The OTP is not valid');
  accounts.otps[key] = 'verified';
};

/** A verified one-time password is valid for a single step. */
export const spendOtp = (flow: string, employeeId: string) => {
  const key = `${flow} ${employeeId}`;
  if (accounts.otps[key] !== 'verified') refuseWith(403, 1203, 'Please verify the OTP first');
  delete accounts.otps[key];
};

const setPassword = (account: Account, employeeId: string, password: unknown) => {
  // Spending comes first, so that a refusal leaves password and stage as they were.
  spendOtp('account', employeeId);
  account.password = decodePassword(password);
  account.stage = 'signedUp';
};

const session: Route[] = [
  openRoute('auth', 'POST', '/auth/login', ({ body }) => {
    const account = signedUpAccountOf(body.employeeId);
    if (account.password !== decodePassword(body.password)) {
      refuse(401, {
        error: 'Incorrect password',
        error_code: 1204,
        error_description: 'The password does not belong to this employee ID',
      });
    }
    return tokens.signIn(String(body.employeeId));
  }),
  openRoute('auth', 'POST', '/auth/refreshToken', ({ body }) => {
    // Undefined for a refresh token that is unknown, expired or signed out.
    const pair = tokens.renew(body.refreshToken);
    if (!pair) return refuseWith(401, 1105, 'Refresh token is expired');
    // Sessions outlast the deletion of an account, so the stage is checked again. The id comes
    // from the session and not from the body.
    const deleted = accounts.byEmployee[pair.employeeId].stage === 'deleted';
    if (deleted || pair.employeeId !== body.employeeId) {
      return refuseWith(401, 1036, 'Invalid employee ID');
    }
    return pair;
  }),
  openRoute('auth', 'POST', '/auth/signout', ({ body }) => tokens.signOut(body.accessToken)),
  openRoute('adapter', 'GET', '/v1/deviceStatus', () => ({
    signupRequired: false,
  })),
  openRoute('adapter', 'POST', '/v1/forceUpgrade', () => ({})),
];

const signUp: Route[] = [
  openRoute('adapter', 'POST', '/v1/users', ({ body }) => {
    const account = accountOf(body.employeeId);
    // Checked before the stage, so a wrong date gets 400 even if the employee has signed up
    // already.
    checkBirth(account, body.dateOfBirth);
    if (account.stage === 'signedUp') refuseWith(409, 1016, 'You have signed up already');
    if (account.stage === 'created') refuseWith(409, 1015, 'The user is present already');
    account.stage = 'created';
  }),
  openRoute('adapter', 'POST', '/v1/users/validate', ({ body }) =>
    checkBirth(signedUpAccountOf(body.employeeId), body.dateOfBirth),
  ),
  openRoute('adapter', 'POST', '/v1/auth/otp', ({ query }) => {
    // Goes first, so that a deleted account is refused before its phone number is returned.
    sendOtp('account', query.employeeId);
    return { mobileNo: employeeBy(query.employeeId).contactDetails };
  }),
  openRoute('adapter', 'POST', '/v1/auth/resendOTP', ({ query }) =>
    sendOtp('account', query.employeeId),
  ),
  openRoute('adapter', 'POST', '/v1/auth/verifyOTP', ({ body }) => checkOtp('account', body)),
  openRoute('adapter', 'POST', '/v1/auth/signup', ({ body }) => {
    const account = accountOf(body.employeeId);
    if (account.stage === 'signedUp') refuseWith(409, 1016, 'You have signed up already');
    setPassword(account, body.employeeId, body.password);
    return { employeeId: body.employeeId, message: 'Account created' };
  }),
  openRoute('adapter', 'POST', '/v1/users/updatePassword', ({ body }) => {
    setPassword(signedUpAccountOf(body.employeeId), body.employeeId, body.password);
    return { employeeId: body.employeeId, message: 'Password updated' };
  }),
];

// For help requests without a session. The code goes to the given phone number.
const grievance: Route[] = [
  openRoute('adapter', 'GET', '/v1/grievance/otp', ({ query }) => {
    // The separate flow name keeps a code verified for help from setting a password, since
    // `setPassword` spends only "account" codes.
    sendOtp('grievance', query.employeeId);
    return { mobileNo: query.mobileNo };
  }),
  openRoute('adapter', 'GET', '/v1/grievance/resendOTP', ({ query }) =>
    sendOtp('grievance', query.employeeId),
  ),
  openRoute('adapter', 'POST', '/v1/grievance/verifyOTP', ({ body }) =>
    checkOtp('grievance', body),
  ),
];

const settings: Route[] = [
  route(
    'adapter',
    'POST',
    '/v1/users/verifyPassword',
    ({ employee, body }) =>
      ownAccount(employee, body.employeeId).password === decodePassword(body.password),
  ),
  route('adapter', 'POST', '/v1/users/changePassword', ({ employee, body }) => {
    ownAccount(employee, body.employeeId).password = decodePassword(body.password);
    return { employeeId: body.employeeId, message: 'Password changed' };
  }),
  route('adapter', 'PUT', '/v1/softDeleteEmployee', ({ employee, body }) => {
    // This request spells the field `employeeID`. From here on signing in and refreshing are
    // refused, as both look at the stage.
    ownAccount(employee, body.employeeID).stage = 'deleted';
    return { message: 'The account is deleted' };
  }),
];

const rating: Route[] = [
  route('adapter', 'GET', '/v1/appConfigurations', () => ({
    RatingAndFeedback: true,
    TruckTracker: true,
    ChecklistGeofence: true,
    RiderStats: true,
    HelpDesk: { ZephEnabled: true, MSDEnabled: true },
  })),
  route('adapter', 'GET', '/v1/rating', ({ employee, query }) => {
    const { rating, feedback, isFeedbackSkipped } = ownAccount(employee, query.employeeCode);
    return {
      employeeCode: query.employeeCode,
      rating,
      feedback,
      isFeedbackSkipped,
    };
  }),
  route('adapter', 'POST', '/v1/rating/submit', ({ employee, body }) => {
    const account = ownAccount(employee, body.employeeCode);
    // Requests spell it with a capital B, answers with a small one.
    account.isFeedbackSkipped = body.isFeedBackSkipped === true;
    account.rating = body.rating;
    account.feedback = body.feedback;
    return { success: true };
  }),
];

export const accountRoutes: Route[] = [...session, ...signUp, ...grievance, ...settings, ...rating];
