import { act } from 'react';
import { openScreen } from '@/components/openScreen';
import { navigate } from '@/core/navigation';
import { EditTask } from '../form/EditTask';
import type { Task } from '../records';
import { ViewTask } from './ViewTask';

const task = (recipientId: string): Task => ({
  message: { title: 'Sweep' },
  sender: { senderId: '1', name: 'Asha', role: 'CM' },
  recipients: [{ recipientId, name: 'Ravi', role: 'GDM', acknowledgement: 'UNREAD' }],
});

const [RECEIVED, CREATED] = [true, false];

test.each([
  ['a task received on the home', RECEIVED, undefined, '7', 'Mark as Done'],
  ['a task of one’s own on the home', RECEIVED, undefined, '1', 'Edit Mark as Done'],
  ['an open task of one’s own', RECEIVED, 0, '1', 'Edit Mark as Done'],
  ['a closed task', RECEIVED, 2, '1', ''],
  ['an open task given to others', CREATED, 0, '7', 'Edit'],
  ['a critical task given to others', CREATED, 1, '7', 'Edit'],
  ['a closed task given to others', CREATED, 2, '7', ''],
])('what can be done about %s', async (_, isFromHome, selectedTab, recipientId, buttons) => {
  const { find, text } = await openScreen(ViewTask, {
    params: { requestData: task(recipientId), isFromHome, selectedTab },
  });
  const shown = [find('editBtn'), find('markDoneBtn')].map((button) => button?.textContent ?? '');
  expect(shown.join(' ').trim()).toBe(buttons);
  expect(text()).toContain(isFromHome ? 'Assigned by' : 'Assigned ToRavi - GDM');
});

test('a mark belongs to the task that was open', async () => {
  const edit = (notificationId: string) => ({ requestedData: { ...task('1'), notificationId } });
  const { find, press } = await openScreen(EditTask, { params: edit('A') });
  const isTicked = () => find('criticalTask')?.getAttribute('aria-checked');
  await press('criticalTask');
  expect(isTicked()).toBe('true');
  await act(async () => navigate('Screen' as never, edit('B') as never));
  expect(isTicked()).toBe('false');
});
