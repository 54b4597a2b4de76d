import { NativeRequest, NativeResponse } from './network';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

Object.assign(globalThis.expo.modules, { ExpoFetchModule: { NativeRequest, NativeResponse } });
// React draws when it has time, as on a phone, not when a test says so.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
