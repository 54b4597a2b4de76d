// What the serving side writes into the page.
globalThis.tavirBuild = {
  API_URL_AUTH: 'http://auth.test',
  API_URL_ADAPTER: 'http://adapter.test',
  API_URL_ANNOUNCEMENT: 'http://gateway.test',
  API_URL: '',
  BRAND: 'Brontal',
  TRUCK_TRACKER_URL: 'http://trucks.test',
  HOD_EMAIL_ID: 'support@tavir.test',
};

// There is no database here. Tests of what is kept put `secureStore.memory` in its place.
jest.mock('@/platform/secureStore', () => ({
  openStore: () => {},
  getItem: jest.fn(async () => null),
  getItemsUnder: async () => new Map(),
  setItems: async () => {},
}));

// Nothing is laid out here.
globalThis.ResizeObserver ??= class {
  observe() {}
  disconnect() {}
  unobserve() {}
};

// No phone with a notch.
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));

// React waits for all updates inside `act`.
globalThis.IS_REACT_ACT_ENVIRONMENT = true;
