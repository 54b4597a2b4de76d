import NativeModules from 'react-native/Libraries/BatchedBridge/NativeModules';
import { AlertManager, DialogManagerAndroid } from './dialogs';
import { FileReaderModule, RCTNetworking } from './network';
import { phone, STATUS_BAR } from './phone';

const insets = { top: STATUS_BAR, right: 0, bottom: 34, left: 0 };
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context/jest/mock').default,
  useSafeAreaInsets: () => insets,
}));
// React Native's own mocks of these never call back.
jest.mock('react-native/Libraries/AppState/AppState', () =>
  jest.requireActual('react-native/Libraries/AppState/AppState'),
);
jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({ default: RCTNetworking }));

Object.defineProperty(NativeModules, 'FileReaderModule', { value: FileReaderModule });
// Globals for requests. jest-expo lacks Expo's extension of FormData.
Object.assign(globalThis, {
  Blob: jest.requireActual('react-native/Libraries/Blob/Blob').default,
  FileReader: jest.requireActual('react-native/Libraries/Blob/FileReader').default,
  FormData: jest.requireActual('react-native/Libraries/Network/FormData').default,
  XMLHttpRequest: jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default,
  fetch: undefined,
});
jest.requireActual('react-native/Libraries/Network/fetch');
jest.requireActual('expo/src/winter/FormData').installFormDataPatch(FormData);

const MODULES = {
  AlertManager,
  DialogManagerAndroid,
  AppState: {
    getConstants: () => ({ initialAppState: 'active' }),
    getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
    addListener: () => {},
    removeListeners: () => {},
  },
  DeviceEventManager: {
    invokeDefaultBackPressHandler: () => {
      phone.isAppInFront = false;
    },
  },
  RNSVGSvgViewModule: {
    toDataURL: (_: number, __: object, tell: (picture: string) => void) =>
      tell(phone.camera.picture),
  },
};
for (const [name, value] of Object.entries(MODULES)) {
  Object.defineProperty(NativeModules, name, { value });
}
// Lets React render asynchronously, as on a phone.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

/** The dates that phones can parse: ISO 8601, and what `toString` and `toUTCString` write. */
const DATES = /^(\d{4}(-\d\d){0,2}([T ][\d:.]+(Z|[+-]\d\d:\d\d)?)?|[A-Z][a-z]{2},? .+)?$/;

class PhoneDate extends Date {
  constructor(...given: []) {
    super(...given);
    const [text] = given as unknown[];
    if (typeof text === 'string' && !DATES.test(text))
      console.error(`Phones can't parse "${text}"`);
  }
}
Object.assign(globalThis, { Date: PhoneDate });
