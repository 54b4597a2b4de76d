import { format } from 'node:util';
import type { ComponentType } from 'react';
import { phone } from './phone';

type Library = typeof import('@testing-library/react-native/pure');
let library: Library;

const { setTimeout, setInterval, setImmediate } = globalThis;

type Begin = (run: (...given: unknown[]) => void, ...rest: never[]) => { unref: () => unknown };

/** A killed app does nothing any more, whatever it has been waiting for. */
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
};

/** Starts the app as a phone does: all code anew, with what the phone has kept. */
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
  library.configure({ asyncUtilTimeout: 20_000 });
  const { createElement } = require('react') as typeof import('react');
  jest.doMock('react-native/Libraries/ReactNative/renderApplication', () => ({
    default: ({ RootComponent }: { RootComponent: ComponentType }) =>
      library.render(createElement(RootComponent)),
  }));
  require('@/index');
  const { AppRegistry } = require('react-native') as typeof import('react-native');
  AppRegistry.runApplication('main', { rootTag: 1, initialProps: {} });
  await library.waitFor(() => expect(library.screen.queryByTestId('splashID')).toBeNull());
};

const said: string[] = [];
const listen = (...words: unknown[]) => {
  said.push(format(...words).slice(0, 1000));
};
Object.assign(console, { error: listen, warn: listen });

/** What the app has complained about since it was last asked. */
export const getComplaints = () => said.splice(0);

afterEach(() => {
  killApp();
  expect(getComplaints()).toEqual([]);
});

/** Until every request has its answer, and that is on the screen. */
export const settle = async () => {
  do {
    await new Promise((resolve) => setTimeout(resolve, 5));
  } while (phone.requests);
};

export const getTree = () => library.screen.toJSON();

export const type = async (testID: string, text: string) =>
  library.fireEvent.changeText(await library.screen.findByTestId(testID), text);

export const signIn = async (employeeId: string) => {
  await type('loginEmployeeID', employeeId);
  await type('loginPasswordID', 'Tavir@123');
  library.fireEvent.press(library.screen.getByTestId('loginSubmitID'));
  await library.screen.findByTestId('homeBottomBar');
};

/** Opens a screen without the taps that lead there. */
export const open = (route: string, params?: object | string) => {
  const { navigate } = require('@/core/navigation') as typeof import('@/core/navigation');
  navigate(route as 'Home2', params as undefined);
};
