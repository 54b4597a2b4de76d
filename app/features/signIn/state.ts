/*
 * Holds the state shared by login, sign-up, password reset and signed-out help requests, and
 * builds the actions that change it. Actions made with `requestAction` go to the feature's sagas,
 * which send the request and put a result action; the reducers below turn that into the flags,
 * results and errors the screens watch. A reducer returns just the fields it changes, so whatever
 * it leaves out keeps its value. The flows share `employeeId`, `mobileNumber` and the OTP flags,
 * so a new flow has to reset what the last one left.
 */
import { LOGIN_USER_SUCCESS, LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppAction } from '@/core/store';
import type { ServerError } from '@/network/apiClient';
import { requestAction } from '@/network/request';
import { initially } from '@/state/initially';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';

export const SIGNUP_SCREEN = 'SIGNUP_SCREEN';
export const FORGOT_PWD_SCREEN = 'FORGOT_PASSWORD_SCREEN';
export const HELP_CENTER_SCREEN = 'HELP_CENTER_SCREEN';

/** A help request of somebody who isn't signed in. */
export interface HelpForm {
  employeeId: string;
  mobileNumber: string;
  /**
   * Further fields of the form are kept too, because the whole object goes into `formData`.
   */
  [field: string]: unknown;
}

/**
 * The server decides what it sends, so each field is optional. A login counts only with an
 * `access_token`, and `employeeId` may differ from what the employee typed.
 */
export interface LoginRecord {
  access_token?: string;
  refresh_token?: string;
  employeeId?: string;
}

interface SignUpState {
  loginUserData: LoginRecord;
  /**
   * The id from the login request, not from the server's record. It is missing from `transient`,
   * so after a restart an id without a stored record shows that a sign-out was cut short.
   */
  loggedInEmpId: string | null;
  /** The employee whose data the state holds. Stays after a sign-out. */
  lastEmpId: string | null;
  /** The phone's address for push messages. */
  deviceToken: string;
  /** A new object for each failure, so that the screen notices a repeated one. */
  errorData: ServerError;
  /** The phone number that received the last one-time password. */
  mobileNumber: string;
  /** The employee in the current sign-up, password reset or help request. */
  employeeId: string;
  /**
   * Asks for a one-time password: true once the employee is found or the help form is filled in,
   * false again when the request for the code succeeds or fails.
   */
  isDispatchTriggerOTP: boolean;
  isTriggerOTPLoading: boolean;
  /**
   * True while a repeated code is on its way.
   */
  reSendOTPLoad: boolean;
  isOTPVerify: boolean;
  /** The employee went back from the password step, so the OTP screen requests a new code. */
  isBack: boolean;
  /** The answer to a finished sign-up or change of password. */
  signUpForgotData: object;
  screenName: string;
  isDisplayFirstSignUp: boolean;
  /** Somebody types or has left the login: a late check of the phone must not interrupt them. */
  hasBegun: boolean;
  /**
   * The server's whole answer to the check of the phone, or '' if no sign-up is needed.
   */
  deviceStatus: object | '';
  formData: Partial<HelpForm>;
  fromHelpScreen: string;
}

/**
 * The key must equal the slice's `name`, since other code reads `getState().signUpState`.
 */
declare module '@/core/store' {
  interface AppState {
    signUpState: SignUpState;
  }
}

declare module '@/core/feature' {
  interface Feature {
    /** Called when somebody without a session has confirmed their phone for a help request. */
    whenHelpRequestVerified?: (form: Partial<HelpForm>) => AppAction[];
  }
}

/**
 * Resets take their values from here too, so changing a default also changes what a sign-out or a
 * new flow leaves behind.
 */
const initial: SignUpState = {
  loginUserData: {},
  loggedInEmpId: null,
  lastEmpId: null,
  deviceToken: '',
  errorData: {},
  mobileNumber: '',
  employeeId: '',
  isDispatchTriggerOTP: false,
  isTriggerOTPLoading: false,
  reSendOTPLoad: false,
  isOTPVerify: false,
  isBack: false,
  signUpForgotData: {},
  screenName: SIGNUP_SCREEN,
  isDisplayFirstSignUp: false,
  hasBegun: false,
  deviceStatus: '',
  formData: {},
  fromHelpScreen: '',
};

/**
 * One shared object: clearing an error that is already cleared this way keeps the same reference,
 * so effects that depend on `errorData` don't run again.
 */
const noError = { errorData: {} };
const failed = (_: SignUpState, { payload }: { payload?: ServerError }) => ({ errorData: payload });
/** Clears old results, which the screens would take for new ones. */
const startOver = () =>
  initially(
    initial,
    'isDispatchTriggerOTP',
    'isTriggerOTPLoading',
    'mobileNumber',
    'isOTPVerify',
    'signUpForgotData',
  );
/**
 * The order matters: `startOver` sets `isDispatchTriggerOTP` to false, so the true has to follow
 * it. The payload is the id from the request, not from the answer: '10080' sent gives `employeeId:
 * '10080'`.
 */
const employeeFound = (_: SignUpState, { payload }: { payload?: string }) => ({
  ...noError,
  ...startOver(),
  isDispatchTriggerOTP: true,
  employeeId: payload,
});
/**
 * The payload is the server's answer as it came, which may be plain words such as 'Done'.
 */
const passwordStored = (_: SignUpState, { payload }: { payload?: object }) => ({
  ...noError,
  signUpForgotData: payload,
});

export const signUpSlice = defineSlice<SignUpState>({
  name: 'signUpState',
  initial,
  transient: [
    'hasBegun',
    // The login record is stored separately and deleted when the session ends.
    'loginUserData',
    'errorData',
    'isDispatchTriggerOTP',
    'isTriggerOTPLoading',
    'reSendOTPLoad',
    'isOTPVerify',
    'signUpForgotData',
    // Somebody may have signed up since the last check of the phone.
    'isDisplayFirstSignUp',
    'deviceStatus',
  ],
  // Runs when a different employee signs in. If 10080 fills in a help form and signs in again, the
  // form stays; if 10010 signs in, it is emptied.
  forNextEmployee: (state) => ({ ...state, ...initially(initial, 'formData', 'fromHelpScreen') }),
  on: {
    // Reached by a login, a token refresh and a restored session alike. Without a `userId`,
    // `lastEmpId` keeps the previous employee.
    [LOGIN_USER_SUCCESS]: ({ lastEmpId }, { payload, userId }) => ({
      ...noError,
      loginUserData: payload,
      loggedInEmpId: userId,
      lastEmpId: userId ?? lastEmpId,
    }),
    // `lastEmpId` is left out on purpose: the next login compares it with the new id to decide
    // whether to clear notifications. `deviceToken` stays as well, since it belongs to the phone
    // and not to the employee.
    [LOGOUT_ACTION_SUCCESS]: () =>
      initially(
        initial,
        'loginUserData',
        'loggedInEmpId',
        'errorData',
        'mobileNumber',
        'employeeId',
        'isDispatchTriggerOTP',
        'reSendOTPLoad',
        'isOTPVerify',
        'isBack',
        'signUpForgotData',
        'isDisplayFirstSignUp',
        'deviceStatus',
      ),
    LOGIN_USER_ERROR_MESSAGE: failed,
    // No reducer here sets this back; it starts as false again with the next start of the app.
    SIGN_IN_BEGUN: () => ({ hasBegun: true }),
    // An empty object changes nothing, so a late answer can't switch the flow under somebody who
    // is typing.
    SET_FIRST_SIGNUP_SUCCESS: ({ hasBegun }, { payload }) =>
      hasBegun
        ? {}
        : { isDisplayFirstSignUp: true, deviceStatus: payload, screenName: SIGNUP_SCREEN },
    // Also put when the check itself fails, so the app falls back to the login.
    SET_FIRST_SIGNUP_FAIL: () => initially(initial, 'isDisplayFirstSignUp', 'deviceStatus'),
    SET_SCREEN_NAME: (_, { payload }) => ({ screenName: payload }),
    ADD_DEVICE_TOKEN: (_, { token }) => ({ deviceToken: token }),
    // Writes `loggedInEmpId`; the `employeeId` of the current flow stays as it is.
    SET_EMPLOYEE_ID: (_, { value }) => ({ loggedInEmpId: value }),
    REMOVE_ERROR_MESSAGE: () => noError,
    CREATE_USER: startOver,
    USER_CREATION_SUCCESS: employeeFound,
    ERROR_IN_USER_CREATION: failed,
    VERIFY_EMPLOYEE_ID: startOver,
    VERIFY_EMPLOYEE_ID_SUCCESS: employeeFound,
    VERIFY_EMPLOYEE_ID_FAIL: failed,
    TRIGGER_OTP_LOADER: () => ({ isTriggerOTPLoading: true }),
    // The payload is the phone number, already turned into text: 98765 arrives as '98765'.
    TRIGGER_OTP_SUCCESS: (_, { payload }) => ({
      ...noError,
      ...initially(initial, 'isDispatchTriggerOTP', 'isTriggerOTPLoading'),
      mobileNumber: payload,
    }),
    TRIGGER_OTP_FAIL: (_, { payload }) => ({
      ...initially(initial, 'mobileNumber', 'isDispatchTriggerOTP', 'isTriggerOTPLoading'),
      errorData: payload,
    }),
    // Runs on the request itself, before any answer, so a second correct code is again a change
    // from false to true.
    VERIFY_OTP: () => initially(initial, 'isOTPVerify'),
    VERIFY_OTP_SUCCESS: () => ({ ...noError, isOTPVerify: true, isBack: false }),
    VERIFY_OTP_FAIL: (_, { payload }) => ({ isOTPVerify: false, errorData: payload }),
    // Put twice for each repeat: with true when the request starts and with false when it
    // succeeds.
    RE_SEND_OTP_SUCCESS: (_, { payload }) => ({ ...noError, reSendOTPLoad: payload }),
    RE_SEND_OTP_FAIL: (_, { payload }) => ({ reSendOTPLoad: false, errorData: payload }),
    SIGNUP_SUCCESS: passwordStored,
    SIGNUP_FAIL: failed,
    UPDATE_PASSWORD_SUCCESS: passwordStored,
    UPDATE_PASSWORD_FAIL: failed,
    CHANGE_PASSWORD_SUCCESS: (_, { payload }) => ({ signUpForgotData: payload }),
    VALIDATE_CURRENT_PASSWORD_FAIL: failed,
    REMOVE_MOBILE_NUMBER: () => ({ ...noError, ...initially(initial, 'mobileNumber', 'isBack') }),
    CHANGE_STATUS_OF_VERIFY_OTP_SUCCESS: () => ({
      ...noError,
      ...initially(initial, 'isOTPVerify', 'mobileNumber', 'fromHelpScreen'),
      isBack: true,
    }),
    // The form supplies both id and phone number, so no lookup of the employee comes first and the
    // code can be requested at once.
    SET_EMPLOYEE_MOBILE_IDS: (_, { data }) => ({
      employeeId: data.employeeId,
      mobileNumber: data.mobileNumber,
      formData: data,
      isDispatchTriggerOTP: true,
      fromHelpScreen: HELP_CENTER_SCREEN,
    }),
    RESET_HELP_CENTER_SESSION_DATA: () =>
      initially(
        initial,
        'employeeId',
        'mobileNumber',
        'isDispatchTriggerOTP',
        'formData',
        'fromHelpScreen',
        'isOTPVerify',
      ),
  },
});

interface Employee {
  employeeId: string;
}
interface Birth extends Employee {
  dateOfBirth: string;
}
interface Password extends Employee {
  password: string;
}
/** The phone that is used to sign up or in. */
interface Device {
  deviceId: string;
  deviceOS: string;
  deviceToken: string;
}
/**
 * The requests call the number `mobileNo`, while `HelpForm` calls it `mobileNumber`; callers have
 * to map it.
 */
interface Helped extends Employee {
  mobileNo: string;
}

/**
 * `data` is what gets sent; `fields` puts the id on the action itself, where the saga reads it to
 * name the session and compare it with `lastEmpId`.
 */
export const loginUserAction = (data: Password & Device & { vyrBrandKey?: string }) =>
  requestAction('LOGIN_USER', { data, fields: { employeeId: data.employeeId } });
export const logoutApiAction = (data: object) => requestAction('LOGOUT_API_ACTION', { data });
/**
 * Sends no request: a saga turns it into `LOGIN_USER_SUCCESS`, so a restored session takes the
 * same path as a new one.
 */
export const saveLoginUserData = (data: LoginRecord) => ({ type: 'SAVE_LOGIN_USER_DATA', data });
export const setSignUpRouteStatus = (data: { deviceId: string }) =>
  requestAction('SET_FIRST_SIGNUP_SCREEN', { data });

export const beginSignIn = () => ({ type: 'SIGN_IN_BEGUN' });

export const userCreation = (data: Birth) =>
  requestAction('CREATE_USER', { data, fields: { employeeId: data.employeeId } });
export const verifyEmployeeID = (data: Birth) =>
  requestAction('VERIFY_EMPLOYEE_ID', { data, fields: { employeeId: data.employeeId } });
export const triggerOTP = (data: Employee) => requestAction('TRIGGER_OTP', { data });
export const verifyOTP = (data: Employee & { OTP: string }) =>
  requestAction('VERIFY_OTP', { data });
export const reSendOTPAction = (data: Employee) => requestAction('RE_SEND_OTP', { data });
export const signUpUser = (data: Password & Device) =>
  requestAction('SIGNUP_USER', { data, takesText: true });
export const setUpdatePassword = (data: Password) =>
  requestAction('UPDATE_PASSWORD', { data, takesText: true });

/**
 * Shares its type with `triggerOTP`, so the same saga step and reducers handle both; just the
 * `route` differs. The next two work the same way.
 */
export const triggerOTPForGrevience = (data: Helped) =>
  requestAction('TRIGGER_OTP', { route: 'TRIGGER_GREVIENCE_OTP', data });
export const verifyOTPForGrevience = (data: Helped & { OTP: string }) =>
  requestAction('VERIFY_OTP', { route: 'VERIFY_GREVIENCE_OTP', data });
export const reSendGrevienceOTPAction = (data: Helped) =>
  requestAction('RE_SEND_OTP', { route: 'RE_SEND_GREVIENCE_OTP', data });

/**
 * Besides storing the address, this action ends the wait of a login or sign-up that was sent with
 * an empty `deviceToken`.
 */
export const setDeviceTokenAction = (token: string) => ({ type: 'ADD_DEVICE_TOKEN', token });
export const setEmployeeIDAction = (value: string) => ({ type: 'SET_EMPLOYEE_ID', value });
export const setRouteScreenName = setter<string>('SET_SCREEN_NAME');
export const setEmpMobilIds = (data: HelpForm) => ({ type: 'SET_EMPLOYEE_MOBILE_IDS', data });
export const removeErrorMessage = () => ({ type: 'REMOVE_ERROR_MESSAGE' });
export const removeMobileNumber = () => ({ type: 'REMOVE_MOBILE_NUMBER' });
export const changeStatusOfVerifyOtp = () => ({ type: 'CHANGE_STATUS_OF_VERIFY_OTP_SUCCESS' });
export const resetHelpCenterSessionData = () => ({ type: 'RESET_HELP_CENTER_SESSION_DATA' });
