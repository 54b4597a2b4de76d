import { format } from 'node:util';
import type { ComponentType } from 'react';
import type { Received } from '../journeys/browser';
import { newPhone, phone, STATUS_BAR } from './phone';

type Library = typeof import('@testing-library/react-native/pure');
let library: Library;

const { setTimeout, setInterval, setImmediate } = globalThis;

type Begin = (run: (...given: unknown[]) => void, ...rest: never[]) => { unref: () => unknown };

/** Timers of a killed app never fire. */
const lend = (begin: Begin): Begin => {
  const { life } = phone;
  return (run, ...rest) => {
    const timer = begin((...given) => phone.life === life && run(...given), ...rest);
    timer.unref();
    return timer;
  };
};

export const killApp = () => {
  if (phone.life % 2) library.screen.unmount();
  phone.life += phone.life % 2;
  phone.requests = new Set();
};

const openScreens = () => {
  const { AppRegistry } = require('react-native') as typeof import('react-native');
  AppRegistry.runApplication('main', { rootTag: 1, initialProps: {} });
};

/** Closes all screens and opens the app anew, as Android does when the font size changes. */
export const reopenScreens = () => {
  library.screen.unmount();
  openScreens();
};

/** Starts the app with fresh code and the phone's saved data. */
export const startApp = async () => {
  killApp();
  phone.life += 1;
  jest.resetModules();
  Object.assign(globalThis, {
    setTimeout: lend(setTimeout),
    setInterval: lend(setInterval),
    setImmediate: lend(setImmediate),
  });
  library = require('@testing-library/react-native/pure');
  library.configure({ asyncUtilTimeout: 60_000 });
  const { createElement } = require('react') as typeof import('react');
  jest.doMock('react-native/Libraries/ReactNative/renderApplication', () => ({
    default: ({ RootComponent }: { RootComponent: ComponentType }) =>
      library.render(createElement(RootComponent)),
  }));
  require('@/index');
  openScreens();
  const { navigationRef } = require('@/core/navigation') as typeof import('@/core/navigation');
  await library.waitFor(() => expect(navigationRef.isReady()).toBe(true));
};

const { controls } = (globalThis as unknown as { outside: Outside }).outside;
interface Outside {
  controls: Record<string, (body: object) => unknown>;
}

export const server = {
  reset: () => controls['POST /control/reset']({}),
  /** The bodies of the requests whose address contains this text. */
  bodies: (part: string) =>
    (controls['GET /control/requests']({}) as Received[])
      .filter(({ url }) => url.includes(part))
      .map(({ body }) => body),
};

jest.setTimeout(300_000);

beforeEach(() => {
  newPhone();
  server.reset();
});

const said: string[] = [];
const listen = (...words: unknown[]) => {
  const text = format(...words).slice(0, 1000);
  // Expected: some screens pass functions to each other. The navigation state isn't saved.
  if (!text.startsWith('Non-serializable values')) said.push(text);
};
Object.assign(console, { error: listen, warn: listen });

/** Returns the console's warnings and errors since the last call. */
export const getComplaints = () => said.splice(0);

afterEach(() => {
  killApp();
  expect(getComplaints()).toEqual([]);
});

/** Waits until all requests are answered and rendered. */
export const settle = async () => {
  do {
    await new Promise((resolve) => setTimeout(resolve, 5));
  } while (phone.requests.size);
};

/** Waits until this many requests were sent to an address, and returns their bodies. */
export const getSent = async (part: string, least = 1) => {
  await library.waitFor(() => {
    if (server.bodies(part).length < least) throw new Error(`Too little was sent to "${part}"`);
  });
  return server.bodies(part);
};

export const getTree = () => library.screen.toJSON();

const getScreens = () =>
  library.screen.root.findAll((node: Found) => String(node.type) === 'RNSScreen');

/** How the open screens lie above each other. */
export const getPresentations = () =>
  getScreens().map(({ props }: Found) => props.stackPresentation);

/** Whether an iPhone's swipe closes the page on top. */
export const canSwipeAway = () => getScreens().at(-1)?.props.gestureEnabled !== false;

/** Whether the screen on top leaves space for the status bar. */
export const isBelowStatusBar = () => {
  const { StyleSheet } = require('react-native') as typeof import('react-native');
  const within = getScreens()
    .at(-1)
    ?.findAll(
      ({ props }: Found) => Number(StyleSheet.flatten(props.style)?.paddingTop) >= STATUS_BAR,
    );
  return Boolean(within?.length);
};

/** The visible texts. */
export const read = () =>
  library.screen
    .queryAllByText(/\S/)
    .flatMap(({ children }) => children)
    .filter((text) => typeof text === 'string')
    .join(' | ');

type Found = ReturnType<Library['screen']['getByTestId']>;
/**
 * Finds an element by test id, text or accessibility label. By default the last one, which is on
 * top.
 */
export const find = (name: string | RegExp, place = -1): Promise<Found> => {
  const { screen, waitFor } = library;
  const look = () => {
    const isExact = typeof name === 'string';
    for (const found of [
      () => (isExact ? screen.queryAllByTestId(name) : []),
      () => screen.queryAllByLabelText(name),
      () => screen.queryAllByText(name),
    ]) {
      const one = found().at(place);
      if (one) return one;
    }
    throw new Error();
  };
  const onTimeout = () => new Error(`${name} is not among ${read()}`);
  return waitFor(look, { onTimeout, interval: 200 });
};

/** Returns a boolean, because `expect` would print the whole screen. */
export const isGone = (name: string) =>
  library.waitFor(() => {
    const { screen } = library;
    if (screen.queryByTestId(name) ?? screen.queryByText(name)) throw new Error(`${name} stays`);
  });

export const tap = async (name: string | RegExp, place?: number) =>
  library.userEvent.press(await find(name, place));

export const type = async (name: string, text: string) =>
  library.fireEvent.changeText(await find(name), text);

export const focus = async (name: string) => library.fireEvent(await find(name), 'focus');

export const signIn = async (employeeId: string) => {
  await type('loginEmployeeID', employeeId);
  await type('loginPasswordID', 'Tavir@123');
  await tap('loginSubmitID');
  await find('homeBottomBar');
};

/** Navigates directly to a screen. */
export const open = (route: string, params?: object | string) => {
  const { navigate } = require('@/core/navigation') as typeof import('@/core/navigation');
  navigate(route as 'Home2', params as undefined);
};

/** Emits an event of the system, such as a message or a key. */
export const tell = (event: string, what?: unknown) => {
  const { DeviceEventEmitter } = require('react-native') as typeof import('react-native');
  DeviceEventEmitter.emit(event, what);
};

/** Presses a button of the system's dialog. */
export const answer = async (button: string) => {
  await library.waitFor(() => expect(phone.dialog?.buttons).toHaveProperty([button]));
  phone.dialog?.buttons[button]();
};

/** Presses Android's back button. Dialogs and modals handle it first. */
export const pressBack = () => {
  if (phone.dialog) return phone.dialog.back?.();
  const modals = library.screen.root.findAll(
    (node: Found) => String(node.type) === 'Modal' && node.props.visible !== false,
  );
  if (modals.length) return modals.at(-1)?.props.onRequestClose();
  tell('hardwareBackPress');
};

/** Scrolls the list on top by one screen, so that further rows are rendered. */
export const scrollDown = () => {
  const lists = library.screen.root.findAll((node: Found) => String(node.type) === 'RCTScrollView');
  const size = {
    layoutMeasurement: { width: 400, height: 800 },
    contentSize: { width: 400, height: 3000 },
  };
  return library.userEvent.scrollTo(lists[lists.length - 1], { y: 800, ...size });
};

/** Draws a line with a finger. The phone would scroll the list instead, unless it is held. */
export const draw = async (name: string) => {
  const paper = await find(name);
  const { FlatList } = require('react-native') as typeof import('react-native');
  const hold = jest.spyOn(FlatList.prototype, 'setNativeProps').mockReturnValue();
  const at = (locationX: number, locationY: number) => ({ nativeEvent: { locationX, locationY } });
  const isBlocking = library.fireEvent(paper, 'responderGrant', at(40, 60));
  if (phone.system === 'android') expect(isBlocking).toBe(true);
  else expect(hold).toHaveBeenLastCalledWith({ scrollEnabled: false });
  library.fireEvent(paper, 'responderMove', at(120, 140));
  library.fireEvent(paper, 'responderRelease', at(120, 140));
  await settle();
};

/** Opens the keyboard and returns the style of the form around the input. */
export const showKeyboard = async (height: number) => {
  const { KeyboardAvoidingView, StyleSheet } =
    require('react-native') as typeof import('react-native');
  const getForm = () => library.screen.UNSAFE_getByType(KeyboardAvoidingView).children[0] as Found;
  const layout = { x: 0, y: 0, width: 400, height: 800 };
  library.fireEvent(getForm(), 'layout', { persist: () => {}, nativeEvent: { layout } });
  const endCoordinates = { screenX: 0, screenY: 800 - height, width: 400, height };
  tell(phone.system === 'ios' ? 'keyboardWillShow' : 'keyboardDidShow', { endCoordinates });
  await settle();
  return StyleSheet.flatten(getForm().props.style);
};
