import { storeBy } from '../server/organisation';
import {
  answer,
  canSwipeAway,
  draw,
  find,
  focus,
  getComplaints,
  getSent,
  isGone,
  killApp,
  open,
  pressBack,
  reopenScreens,
  scrollDown,
  server,
  settle,
  showKeyboard,
  signIn,
  startApp,
  tap,
  tell,
  type,
} from './app';
import { newPhone, phone } from './phone';

// A busy machine may be too slow for the app's timers once.
jest.retryTimes(2);

const STORE_MANAGER = '10015';
const LINE_MANAGER = '10020';
const MEGABYTE = 1_048_576;

const onAndroid = phone.system === 'android' ? test : test.skip;

test('the session survives a restart, unless the encryption key is lost', async () => {
  await startApp();
  await signIn(LINE_MANAGER);
  await settle();
  await startApp();
  await find('homeBottomBar');

  // Happens after restoring a backup on a new phone.
  phone.keychain.clear();
  await startApp();
  await signIn(LINE_MANAGER);

  phone.cookies.add('JSESSIONID');
  const { endSession } = require('@/network/session') as typeof import('@/network/session');
  endSession({ byItself: false });
  await find('loginPasswordID');
  expect(phone.cookies.size).toBe(0);
});

test('typed text survives a kill in the background, and a return reloads the data', async () => {
  await startApp();
  await signIn(LINE_MANAGER);
  open('TaskCreate');
  await type('taskTitle', 'Sweep');
  tell('appStateDidChange', { app_state: 'background' });
  await settle();
  await startApp();
  await find('homeBottomBar');
  open('TaskCreate');
  expect((await find('taskTitle')).props.value).toBe('Sweep');

  reopenScreens();
  await find('homeBottomBar');
  open('TaskCreate');
  expect((await find('taskTitle')).props.value).toBe('Sweep');

  open('Home2');
  await settle();
  const { length } = server.bodies('');
  tell('appStateDidChange', { app_state: 'background' });
  tell('appStateDidChange', { app_state: 'active' });
  await getSent('', length + 1);
});

test('a push message is shown, opens what it is about, and may start the app', async () => {
  const notification = { title: 'OLO request', body: 'KRV64030 waits for you' };
  const data = { notification_type: 'OLO', title: 'OLO request' };
  await startApp();
  await signIn(LINE_MANAGER);
  tell('message', { notification, data });
  await settle();
  expect(phone.notifications).toEqual([{ ...notification, data }]);
  tell('notification tapped', phone.notifications[0]);
  await find('requestCard');

  phone.tapped = phone.notifications[0];
  await startApp();
  await find('requestCard');

  phone.tapped = undefined;
  phone.opening = { notification, data };
  await startApp();
  await find('requestCard');
});

test('the next employee finds no notifications of the last one', async () => {
  await startApp();
  await signIn(LINE_MANAGER);
  phone.notifications = [{ title: 'OLO request' }];
  const { endSession } = require('@/network/session') as typeof import('@/network/session');
  endSession({ byItself: true });
  await find('loginPasswordID');
  expect(phone.notifications).toEqual([]);

  phone.notifications = [{ title: 'A late one' }];
  await signIn(LINE_MANAGER);
  expect(phone.notifications).toHaveLength(1);
  endSession({ byItself: false });
  await find('loginPasswordID');
  phone.notifications = [{ title: 'A late one' }];
  await signIn(STORE_MANAGER);
  expect(phone.notifications).toEqual([]);
});

test('a channel is switched off once the line manager approves', async () => {
  await startApp();
  await signIn(STORE_MANAGER);
  open('NewRequest');
  await tap('Delivery');
  await tap('reasonSelector');
  await tap('Others');
  await type('textInput', 'Smoke in the kitchen');
  await tap('durationSelector');
  await tap('45 mins');
  await tap('Confirm');
  await tap('Submit');
  await tap('okayBtn');
  expect(await getSent('olo/stop')).toMatchObject([
    { actions: [{ type: 'D', stopFor: 45, reason: 'Smoke in the kitchen' }] },
  ]);

  newPhone();
  await startApp();
  await signIn(LINE_MANAGER);
  await tap('pendingRequestTile');
  await find('requestCard');
  await tap('Approve', 0);
  await find('Request Approved!');
});

onAndroid('the back key closes one thing at a time, and at last the app', async () => {
  await startApp();
  await signIn(STORE_MANAGER);
  open('NewRequest');
  await tap('Delivery');
  await tap('reasonSelector');
  await find('Power Cut');
  pressBack();
  await isGone('Power Cut');
  await find('reasonSelector');
  pressBack();
  await isGone('reasonSelector');
  expect(phone.isAppInFront).toBe(true);
  pressBack();
  expect(phone.isAppInFront).toBe(false);
});

test('a refused position is found once it is allowed, and a visit starts there', async () => {
  phone.location.allows = false;
  phone.location.position = storeBy('KRV64030');
  await startApp();
  await signIn(LINE_MANAGER);
  await tap('floatingBtn');
  await tap('Start StoreVisit');
  await tap('Enable Location');
  await answer('Open Settings');

  phone.location.status = 'granted';
  phone.location.isOn = false;
  await settle();
  await tap('Enable Location');
  await settle();
  expect(getComplaints().join()).toContain('No location provider');

  phone.location.isOn = true;
  await tap('Enable Location');
  await find(/^KRV64030/);
  await tap('Confirm & Start');
  await find('brightSpots');
  // A swipe would leave without saving the notes.
  expect(canSwipeAway()).toBe(false);
});

test('forms stay visible above the keyboard, which closes when a sheet opens', async () => {
  await startApp();
  await find('loginPasswordID');
  expect(await showKeyboard(300)).toHaveProperty('paddingBottom', 300);

  const { Keyboard } = require('react-native') as typeof import('react-native');
  const close = jest.spyOn(Keyboard, 'dismiss');
  open('HelpCenter');
  expect(close).toHaveBeenCalled();

  // An iPhone moves only an input that can't scroll itself above the keyboard.
  const canScroll = async () => (await find('descriptionTestId')).props.scrollEnabled ?? true;
  expect(await canScroll()).toBe(phone.system === 'android');
  await focus('descriptionTestId');
  await new Promise((resolve) => setTimeout(resolve, 700));
  expect(await canScroll()).toBe(true);
});

const pick = (name: string, size: number, button: string) => {
  phone.picked = { name, type: 'application/pdf', bytes: new Uint8Array(size) };
  return tap(button);
};

const attach = async (name: string, size: number) => {
  await tap('addAttachment');
  await pick(name, size, 'Files');
};

test('a checklist with a photo and a signature waits for the network, over a restart', async () => {
  phone.location.position = storeBy('KRV66120');
  await startApp();
  await signIn('10010');
  open('CheckListScreen');
  await tap('isFireValidBtn', 0);
  await type('Manager on duty', 'Asha');
  await tap('People on shift +');
  await tap('Yes');
  await scrollDown();
  await find('signature');
  await tap('No', 1);

  phone.camera.allows = false;
  await tap('Add a photo: Photo of the counter');
  await tap('addImageFromCamera');
  // A second tap doesn't open the gallery as well.
  await tap('addImageFromLibrary');
  phone.camera.allows = true;
  await tap(/Grant/);
  await tap('Take a photo');
  await find('deleteButton0');
  // Phones lack the memory to send it.
  await pick('Kitchen.mp4', 21 * MEGABYTE, 'uploadButton');
  await find('Total size should be less than 20 MB');
  await pick('Lunch & Dinner.pdf', 3, 'uploadButton');
  await find('deleteDocument0');
  await draw('signature');

  phone.isOnline = false;
  tell('connection');
  await settle();
  await tap('isSubmitData');
  await find('Saved for Submission!');
  killApp();
  expect(server.bodies('checklists/save')).toEqual([]);

  phone.isOnline = true;
  await startApp();
  const [{ checklistBody }] = await getSent('checklists/save');
  const { picture } = phone.camera;
  const signature = `data:image/png;base64,${picture}`;
  expect(checklistBody.ChecklistDetails.items).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ label: 'Manager on duty', inputValue: 'Asha' }),
      expect.objectContaining({ label: 'Photo of the counter', imagesUploaded: [picture] }),
      expect.objectContaining({
        label: 'Upload the cleaning roster',
        inputValue: ['data:application/pdf;base64,AAAA'],
      }),
      expect.objectContaining({ label: 'Signature of the manager', inputValues: [signature] }),
    ]),
  );
});

test('a ticket takes 20 MB of files, and no more', async () => {
  await startApp();
  await signIn('10010');
  open('HELP_DESK_LIST');
  await find('TicketItemCard');
  await tap('floatingBtn');
  await tap('Software/Application');
  await tap('Continue');
  await tap(/^Select Category\*, /);
  await tap('Printer');
  await tap('Confirm');
  await type('Title*', 'Printer at the counter');
  await type('Description*', 'It prints blank pages only');
  await attach('first.pdf', 10 * MEGABYTE);
  await find('removeAttachment0');
  await attach('second.pdf', 10 * MEGABYTE);
  await find('removeAttachment1');
  await attach('third.pdf', 1);
  await find('Total size should be less than 20 MB');
  await tap('Submit');
  await find(/^Ticket created successfully/);
  const [{ uploadAttachments }] = (await getSent('/ticket')).slice(-1);
  const sizes = uploadAttachments.map(
    ({ base64Data }: { base64Data: string }) => Buffer.from(base64Data, 'base64').length,
  );
  expect(sizes).toEqual([10 * MEGABYTE, 10 * MEGABYTE]);
});

test("a task's files are uploaded as soon as they are picked; PDFs and videos open", async () => {
  await startApp();
  await signIn('10010');
  open('TaskCreate');
  const name = 'Roster of März, 100% "final".pdf';
  await attach(name, 5 * MEGABYTE);
  expect(await getSent('upload')).toEqual([
    { files: { name, type: 'application/pdf', size: 5 * MEGABYTE } },
  ]);

  open('showDocsWrapper', { type: 'PDF', uriPath: 'samples/hygiene guide.pdf' });
  await find(/^PDF file:.*pdf$/);
  open('showDocsWrapper', { type: 'MP4', uriPath: 'samples/opening.mp4' });
  await find('Video readyToPlay');
  open('showDocsWrapper', { type: 'PDF', uriPath: 'samples/gone.pdf' });
  await find('Document not found');

  open('VIEW_ZEPH_DETAILS', { ticketId: 'ZEPH-6612000' });
  await tap('PDF');
  await find(/^PDF data:application/);
});
