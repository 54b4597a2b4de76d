import { openScreen } from '@/components/openScreen';
import type { AppAction } from '@/core/store';
import { NotificationComponent } from './NotificationComponent';
import { notificationSlice } from './state';

const entry = (notificationId: string, acknowledgement?: string, redirectionTarget?: string) => ({
  notificationId,
  recipients: acknowledgement ? [{ acknowledgement }] : undefined,
  message: { title: `Title ${notificationId}`, messageDetail: 'Text' },
  createdDateTime: '2024-02-07T15:05:00',
  redirection: { redirectionParameters: { redirectionTarget, requestId: 7 } },
});

const open = (content: object[], totalElements = content.length, features = [{}]) =>
  openScreen(NotificationComponent, {
    features,
    state: {
      signUpState: { loggedInEmpId: '10010', loginUserData: { access_token: 'token' } },
      notificationState: {
        ...notificationSlice.initial,
        notificationListData: { content, totalElements },
        askedFor: { notificationListData: '[""]' },
        answeredFor: { notificationListData: { of: '[""]', at: 1, pages: 1, hasMore: false } },
      },
    },
  });

/** Without the request for the list, which screens that open shortly after each other share. */
const afterList = (actions: AppAction[]) =>
  actions.filter(({ type }) => type !== 'GET_NOTIFICATIONS_DATA');

test('notifications are reported as delivered in one request, and unread ones are highlighted', async () => {
  const { actions, text, find } = await open([
    entry('a', 'DISPATCHED'),
    entry('b', 'READ'),
    entry('c', 'DISPATCHED'),
    entry('d'),
  ]);
  expect(actions.map(({ type }) => type)).toEqual([
    'GET_NOTIFICATIONS_DATA',
    'MARK_NOTIFICATION_DELIVERED',
  ]);
  expect(actions[1].requestParams?.data).toEqual(['a', 'c']);
  expect(document.querySelectorAll('[data-testid=unreadBar]')).toHaveLength(3);
  expect(text()).toContain('3.05PM, 07 Feb 2024');
  expect(find('loadMore')).toBeUndefined();
});

test.each([
  [10, false],
  [11, true],
])('of %i notifications there are more: %s', async (total, hasMore) => {
  const { actions, find, press } = await open([entry('a', 'READ')], total);
  expect(Boolean(find('loadMore'))).toBe(hasMore);
  await press('loadMore');
  expect(afterList(actions)).toEqual(
    hasMore ? [{ type: 'SET_NOTIFICATION_PAGE_SIZE', payload: 20 }] : [],
  );
});

test.each([
  ['INVENTORY', 1, true],
  ['storebeat', 0, true],
  ['Something', 0, false],
  [undefined, 0, false],
])(
  'a tap on one about %s opens %i screens; it counts as read: %s',
  async (target, opened, isRead) => {
    const inventory = jest.fn();
    const features = [{ push: { byTarget: { inventory } } }];
    const { actions, press } = await open([entry('a', 'READ', target)], 1, features);
    await press('viewNotification');
    expect(inventory).toHaveBeenCalledTimes(opened);
    expect(afterList(actions).map(({ notificationId }) => notificationId)).toEqual(
      isRead ? ['a'] : [],
    );
  },
);
