import { provideFeatures } from '@/core/feature';
import { navigationRef } from '@/core/navigation';
import { StorageUtils } from '@/core/storage';
import { type AppAction, type AppStore, provideStore } from '@/core/store';
import { deliver } from '@/platform/push.web';
import { handleNotificationRedirection } from './handleNotificationRedirection';
import { NotificationManager } from './NotificationManager';

/** Opened screens and dispatched actions, in order. */
let happened: unknown[] = [];
const opens = (name: string) => () => {
  happened.push(name);
};
let isBusy = false;
let userType = 'GDM';

jest.spyOn(StorageUtils, 'getDataWithKey').mockImplementation(async () => userType as never);

const settle = () => jest.advanceTimersByTimeAsync(0);
const banner = () => document.querySelector<HTMLElement>('[data-testid=pushBanner]');

beforeEach(() => {
  jest.useFakeTimers();
  happened = [];
  isBusy = false;
  userType = 'GDM';
  provideStore(
    () =>
      ({
        getState: () => ({ signUpState: { loggedInEmpId: '10010' } }),
        dispatch: (action: AppAction) => happened.push(action.type),
      }) as unknown as AppStore,
  );
  provideFeatures([
    {
      push: {
        byType: { ANNOUNCEMENT: opens('announcements') },
        silently: {
          ANNOUNCEMENT: {
            isBusy: () => isBusy,
            refresh: () => [{ type: 'COUNT' }, { type: 'QUICK_VIEW' }],
          },
        },
      },
    },
    { push: { byTitle: { 'OLO Off request': opens('pending') }, showAllStores: opens('all') } },
  ]);
});

describe('a tapped notification', () => {
  const byType = { notification_type: 'ANNOUNCEMENT' };
  test.each([
    ['its type', { title: 'News', data: byType }, ['announcements']],
    [
      'the type of a push message',
      { notification: { title: 'News' }, data: byType },
      ['announcements'],
    ],
    ['nothing when it has a type but no title', { data: byType }, []],
    ['its title', { title: 'OLO Off request', data: {} }, ['pending']],
    [
      'its title when its type opens nothing',
      {
        notification: { title: 'OLO Off request' },
        data: { notification_type: 'SYSTEM_NOTIFICATION' },
      },
      ['pending'],
    ],
    ['the title in its data first', { title: 'OLO Off request', data: { title: 'Other' } }, []],
    ['its exact title', { title: 'olo off request' }, []],
    ['no title that happens to be a name in JavaScript', { title: 'constructor' }, []],
  ])('leads on by %s', async (_, notification, expected) => {
    await handleNotificationRedirection(notification);
    expect(happened).toEqual(expected);
  });

  test('shows a district manager all stores before the report', async () => {
    userType = 'DM';
    await handleNotificationRedirection({ title: 'OLO Off request' });
    await handleNotificationRedirection({ title: 'Other' });
    expect(happened).toEqual(['all', 'pending', 'all']);
  });

  test.each([
    ['type', { title: 'Rain', data: { notification_type: 'RAIN_MODE' } }],
    ['title', { title: 'Inventory Off request' }],
  ])('does nothing when its %s belongs to a feature that is not there', async (_, notification) => {
    userType = 'DM';
    await handleNotificationRedirection(notification);
    expect(happened).toEqual([]);
  });

  test('is ignored if its target fails to open', async () => {
    const fail = () => {
      throw new Error();
    };
    provideFeatures([{ push: { byTitle: { 'OLO Off request': fail } } }]);
    await expect(handleNotificationRedirection({ title: 'OLO Off request' })).resolves.toBe(
      undefined,
    );
  });
});

describe('the manager', () => {
  const start = async (restored = Promise.resolve()) => {
    NotificationManager.getInstance().initializePushNotification(restored);
    await settle();
  };
  const silent = {
    data: { notification_type: 'ANNOUNCEMENT', delivery_type: 'silent_notification' },
  };

  test('keeps an early token, and the notification that opened the app, for a late restore', async () => {
    let showFirstScreen = () => {};
    jest.spyOn(navigationRef, 'addListener').mockImplementation((_, listener) => {
      showFirstScreen = listener as () => void;
      return () => {};
    });
    let restore = () => {};
    await start(
      new Promise((resolve) => {
        restore = resolve;
      }),
    );
    deliver({ notification: { title: 'News' }, data: silent.data }, 'opening');
    await jest.advanceTimersByTimeAsync(5000);
    expect(happened).toEqual([]);

    restore();
    await settle();
    expect(happened).toEqual(['ADD_DEVICE_TOKEN']);

    showFirstScreen();
    await settle();
    expect(happened).toEqual(['ADD_DEVICE_TOKEN', 'announcements']);
  });

  test('shows a message that arrives in the foreground, and follows a tap on it', async () => {
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    await start();
    happened = [];
    deliver(
      { notification: { body: 'Open at 9' }, data: { ...silent.data, title: 'News' } },
      'foreground',
    );
    await settle();
    expect(banner()?.textContent).toBe('NewsOpen at 9');
    // The open screen loads what has changed.
    expect(happened).toEqual(['SCREENS_RENEWED']);
    happened = [];

    banner()?.click();
    await settle();
    expect(banner()).toBeNull();
    expect(happened).toEqual(['announcements']);
  });

  test('refreshes figures for a silent message, unless they are being fetched', async () => {
    await start();
    happened = [];
    deliver({ data: { notification_type: 'ANNOUNCEMENT' } }, 'foreground');
    isBusy = true;
    deliver(silent, 'foreground');
    await settle();
    expect(happened).toEqual([]);

    isBusy = false;
    deliver(silent, 'foreground');
    await settle();
    expect(happened).toEqual(['COUNT', 'QUICK_VIEW']);
    expect(banner()).toBeNull();
  });
});
