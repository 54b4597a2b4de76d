import NativeModules from 'react-native/Libraries/BatchedBridge/NativeModules';
import { AlertManager, DialogManagerAndroid } from './dialogs';
import { NativeRequest, NativeResponse, RCTNetworking } from './network';
import { phone } from './phone';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
// React Native's own mocks of these tell nobody anything.
jest.mock('react-native/Libraries/AppState/AppState', () =>
  jest.requireActual('react-native/Libraries/AppState/AppState'),
);
jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({ default: RCTNetworking }));

// The globals that uploads use. jest-expo leaves out what Expo adds to forms.
Object.assign(globalThis, {
  FormData: jest.requireActual('react-native/Libraries/Network/FormData').default,
  XMLHttpRequest: jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default,
});
jest.requireActual('expo/src/winter/FormData').installFormDataPatch(FormData);

Object.assign(globalThis.expo.modules, { ExpoFetchModule: { NativeRequest, NativeResponse } });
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
// React draws when it has time, as on a phone, not when a test says so.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
