/*
 * Sends forms whose answers get lost and checks that the app finds out what became of them without
 * sending anything twice by itself. A table holds what differs between the forms; one loop turns
 * each chosen entry into a test of a cut connection, a test of a restart and, where the entry can
 * show that its values are still there, a test of a late refusal. In all of them the server's rule
 * has to be set before the button that sends is pressed. The tests then compare what the app tells
 * with the number of requests the server received. The tests at the end cover a very old request,
 * a form closed too early and a colleague's record with the same title.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { button, call, killAndStart, onTop, ownPart, server, signIn, useBrowser } from './browser';
import {
  begin,
  box,
  chooseFor,
  chooseRainReason,
  fillTask,
  fillTicket,
  MORNING,
  mark,
  openInTheMorning,
  openTickets,
} from './sending';

useBrowser();

interface Form {
  employee: string;
  /** The address that the form is sent to. */
  url: string;
  /**
   * Narrows the server's rule to one HTTP method, so that reading from the same address doesn't
   * meet it. `timesSent` in the loop doesn't use it and leaves out GET requests instead.
   */
  method?: string;
  /**
   * Runs a second time after a restart or after a detour to the home, so it may not rely on
   * anything that the first run left behind.
   */
  open: (page: Page) => Promise<unknown>;
  /**
   * Has to leave the form ready for its submit button. The deletions and the end of a restriction
   * have nothing to fill in.
   */
  fill: (page: Page) => Promise<unknown>;
  /** Is visible while the form still has its values. */
  filled?: (page: Page) => Locator;
  /**
   * The label of the button that sends; the loop takes 'Submit' where this is left out.
   */
  submit?: string;
  /**
   * A part of the text is enough, because it is looked up with getByText: 'sent for approval'
   * finds any longer sentence around it.
   */
  success: string;
  /** The message about the success when the form is opened after a restart. */
  toast: string;
}

/**
 * Ends only when the submit button is there, so that the caller can press it at once. Without
 * `exact`, 'Rain' would also match a reason such as 'Heavy rain'.
 */
const chooseReason = async (page: Page) => {
  await onTop(page)('PressableLabelForReasons').click();
  await page.getByText('Rain', { exact: true }).click();
  await onTop(page)('submitBtn').waitFor();
};

/** A running restriction at one of the line manager's stores. */
const RESTRICTION = { rdmRequestId: '80212' };

const openTicket = async (page: Page, category: string) => {
  await openTickets(page);
  await begin(page, category);
};

/**
 * The permission and the position belong to the browser context and are set before the screen
 * opens, so that the visit has them from its start.
 */
const openVisit = async (page: Page) => {
  await page.context().grantPermissions(['geolocation']);
  // Without a position, the end of the visit waits for one.
  await page.context().setGeolocation({ latitude: 28.6, longitude: 77.1 });
  const storeData = { storeId: 'KRV66120', address: 'Rajouri Garden' };
  await call(page, 'navigate', 'VisitOngoing', { storeData });
};

/**
 * The keys become test names, and OF_EACH_FEATURE and the tests at the end look entries up by
 * them, so a key has to be renamed in all these places. Each `url` is compared as a part of the
 * address and has to be long enough to leave out other writes of the same journey.
 */
const FORMS: Record<string, Form> = {
  'a task': {
    employee: '10021',
    url: 'task-mgmt/create',
    open: (page) => call(page, 'navigate', 'TaskCreate', { from: 'task' }),
    fill: (page) => fillTask(page, 'Check the awnings'),
    success: 'Task assigned',
    toast: 'Task created',
  },
  'the deletion of a task': {
    employee: '10020',
    url: 'task-mgmt/task/TSK4001',
    // The notificationId has to name the same task as the end of `url`, here TSK4001; otherwise
    // the rule and the count would miss the request.
    open: (page) => {
      const message = { title: 'Replace the broken freezer seal' };
      const requestedData = { notificationId: 'TSK4001', message };
      return call(page, 'navigate', 'TaskDeleteConfirmation', { requestedData });
    },
    fill: async () => {},
    submit: 'Yes, Delete',
    success: 'This task has been deleted',
    toast: 'This task has been deleted',
  },
  'an announcement': {
    employee: '10021',
    url: 'announcement-mgmt/announcement',
    open: (page) => call(page, 'navigate', 'createdAnnouncements'),
    fill: async (page) => {
      await onTop(page)('titleInput').fill('Street closed');
      await onTop(page)('descInput').fill('Riders come by the back door');
    },
    success: 'Announcement sent',
    toast: 'Announcement sent',
  },
  'the deletion of an announcement': {
    employee: '10020',
    url: 'announcementId=6035',
    // The id is given as a number and comes back in the address as `announcementId=6035`.
    open: (page) => {
      const requestedData = { notificationId: 6035, message: { title: 'Hygiene week' } };
      return call(page, 'navigate', 'DeleteConfirmation', { requestedData });
    },
    fill: async () => {},
    submit: 'Yes, Delete',
    success: 'Deleted!',
    toast: 'Deleted!',
  },
  'a request for channels to go off': {
    employee: '10015',
    url: 'olo-service/v1/olo/stop',
    open: (page) => call(page, 'navigate', 'OloNewCreateStopRequest', { storeId: 'KRV66120' }),
    fill: async (page) => {
      await onTop(page)('checkboxZOMATO').click();
      await chooseReason(page);
    },
    // The button of the reason has 'Rain' in its name once that is chosen, so finding it proves
    // that the choice has survived.
    filled: (page) => page.getByRole('button', { name: /Rain/ }),
    success: 'Request Submitted!',
    toast: 'Request Submitted!',
  },
  'more time for channels': {
    employee: '10017',
    url: '/extend',
    open: async (page) => {
      // The form can't be opened while the server still switches channels.
      await server.switchAtOnce();
      await call(page, 'navigate', 'oloNewConsolidatedDetails');
      await onTop(page)('modifyBtn').click();
    },
    fill: async (page) => {
      await onTop(page)('timerPlusBtn').click();
      await chooseReason(page);
    },
    success: 'Request Modified!',
    toast: 'Request Modified!',
  },
  'a request to restrict the delivery': {
    employee: '10010',
    url: 'rdm/user/10010',
    method: 'POST',
    open: (page) => call(page, 'navigate', 'CREATENEWREQUEST'),
    fill: (page) => chooseRainReason(page, 'Heavy rain'),
    success: 'Request Submitted!',
    toast: 'This has arrived',
  },
  'more time for a restriction': {
    employee: '10020',
    url: 'extend/duration',
    open: (page) => call(page, 'navigate', 'EXTENDRAINMODEREQUEST', { request: RESTRICTION }),
    fill: (page) => onTop(page)('plusButton').click(),
    success: 'Extension Under Processing',
    toast: 'Extension Under Processing',
  },
  'the end of a restriction': {
    employee: '10020',
    url: 'rdmRequest/80212/close',
    // The list is opened before the confirmation, because the success is read from its count,
    // 'Active (3)', and not from a message. After a restart there is a toast instead.
    open: async (page) => {
      await call(page, 'navigate', 'RAINMODEREPORTLISTING');
      const params = { status: 'End', requestDetails: RESTRICTION };
      await call(page, 'navigate', 'RAINMODEREQUESTCONFIRMATION', params);
    },
    fill: async () => {},
    submit: 'Yes, End',
    success: 'Active (3)',
    toast: 'Restrictions Ended',
  },
  'a ticket for the IT system': {
    employee: '10010',
    url: 'user/10010/ticket',
    open: (page) => openTicket(page, 'Software/Application'),
    fill: (page) => fillTicket(page, 'Printer at the counter'),
    success: 'Ticket created successfully on ZEPH',
    toast: 'Ticket created successfully on ZEPH',
  },
  'a ticket about maintenance': {
    employee: '10010',
    url: 'user/10010/ticket',
    open: (page) => openTicket(page, 'Maintenance'),
    // The category comes first, since the issue type can't be chosen without it. 'Civil Work'
    // needs no asset, so none is chosen.
    fill: async (page) => {
      await chooseFor(page, 'Asset Category', 'Civil Work');
      await chooseFor(page, 'Issue Type', 'Seepage');
      await box(page, 'Description').fill('The wall is wet');
    },
    success: 'Ticket created successfully on MS Dynamics',
    toast: 'Ticket created successfully on MS Dynamics',
  },
  'a task from a visit': {
    employee: '10020',
    url: 'storeVisitTask',
    open: async (page) => {
      await openVisit(page);
      await button(page, '+ Create Task').click();
    },
    // The title comes back in `success`, so the two texts have to be changed together.
    fill: (page) => fillTask(page, 'Check the awnings'),
    success: 'Task: Check the awnings',
    toast: 'Task created',
  },
  'a ticket from a visit': {
    employee: '10020',
    url: 'user/10020/ticket',
    open: async (page) => {
      await openVisit(page);
      await button(page, '+ Create Ticket').click();
      await mark(page, 'Software/Application');
      await button(page, 'Continue').click();
    },
    fill: (page) => fillTicket(page, 'Printer at the counter'),
    success: 'Ticket: Printer at the counter',
    toast: 'Ticket created successfully on ZEPH',
  },
  'a request by the older form': {
    employee: '10015',
    url: '/v1/olo/stop',
    open: (page) => call(page, 'navigate', 'NewRequest', { storeId: 'KRV66120' }),
    fill: async (page) => {
      await page.getByRole('checkbox', { name: 'Delivery' }).click();
      await button(page, 'Confirm').click();
    },
    success: 'sent for approval',
    toast: 'has arrived',
  },
  'a longer stop of channels': {
    employee: '10017',
    url: '/v1/olo/extend',
    // Presses a button instead of calling navigate, so the screen with that button has to be on
    // top. That is why the restart test waits for the home before it opens the form.
    open: (page) => onTop(page)('extendOloPress').click(),
    fill: async (page) => {
      await page.getByTestId('extendCard').first().getByRole('checkbox').click();
      await page.getByTestId('extendDuration').first().click();
      await page.getByRole('radio', { name: '1 hr 30 mins' }).click();
    },
    success: 'has been extended',
    toast: 'has been extended',
  },
  'a request for items to go off': {
    employee: '10015',
    url: 'inventory/stop',
    open: (page) => onTop(page)('turnOffInventory').click(),
    fill: async (page) => {
      await page.getByRole('checkbox', { name: 'Apple Filling' }).click();
      await button(page, 'Proceed').click();
    },
    // The item's checkbox exists in an empty form, too; only its being ticked shows that the
    // values were kept.
    filled: (page) => page.getByRole('checkbox', { name: 'Apple Filling', checked: true }),
    success: 'sent for approval',
    toast: 'has arrived',
  },
};

/** One form of each feature. `ALL_FORMS=1` plays the others, too: they only differ in their look-up. */
const OF_EACH_FEATURE = [
  'a task',
  'an announcement',
  'a request for channels to go off',
  'a request to restrict the delivery',
  'a ticket for the IT system',
  'a longer stop of channels',
  'a request for items to go off',
];
/**
 * Any text in ALL_FORMS counts, even '0'; unset or empty leaves 7 of the 16 forms. A name in the
 * short list that matches no key drops out without an error.
 */
const forms = Object.entries(FORMS).filter(
  ([what]) => process.env.ALL_FORMS || OF_EACH_FEATURE.includes(what),
);

for (const [what, form] of ownPart(forms)) {
  const { url, method, open, fill, filled, submit = 'Submit', success, toast } = form;
  // Counts what reached the server, whatever the app believes. Refused requests count as well, and
  // GET is left out because the app's look-ups may go to a similar address.
  const timesSent = async () => {
    const received = await server.requests();
    return received.filter((one) => one.method !== 'GET' && one.url.includes(url)).length;
  };

  /** Recognises the record if the app isn't certain. */
  const isTold = async (page: Page, text: string) => {
    // The text may be on the screen more than once, and waiting for several matches at once would
    // fail, hence `first`.
    const told = page.getByText(text).first();
    const isMine = button(page, 'Yes, it is');
    // Waits for either outcome: the success itself, or the question whether a record that was
    // found is the user's own.
    await told.or(isMine).first().waitFor();
    // isVisible answers at once without waiting, so it only means something after the wait above.
    if (await isMine.isVisible()) await isMine.click();
    await told.waitFor();
  };

  // With the server 20 minutes behind, a record gets a time before the moment at which the phone
  // sent it. The app has to find it all the same.
  test(`${what} whose answer is lost arrives once`, async () => {
    // The phone's clock is fast.
    await server.reset(new Date(MORNING.getTime() - 20 * 60_000).toISOString());
    const page = await openInTheMorning(form.employee);
    await open(page);
    await fill(page);

    // A 502 from a gateway leaves open whether the form got through, so the app has to look for
    // the record and, as there is none, offer to send again.
    await server.rule({ url, method, status: 502, text: 'Bad gateway' });
    await button(page, submit).click();
    await page.getByText('This hasn’t arrived so far').waitFor();
    // This time the request is received and just the answer is cut off, so the success can come
    // only from the app's own look-up.
    await server.rule({ url, method, lose: 'cut' });
    await button(page, 'Send again').click();
    await isTold(page, success);
    // One request met the 502 and one was sent again. A third would mean that the app repeated
    // what had already arrived.
    assert.equal(await timesSent(), 2);
  });

  test(`${what} is looked for after a restart`, async () => {
    const page = await openInTheMorning(form.employee);
    await open(page);
    await fill(page);
    // No answer comes at all, so the app is killed while it still waits.
    await server.rule({ url, method, lose: 'hang' });
    await button(page, submit).click();
    // A kill before the request reaches the server would test an unsent form, so this polls until
    // one has been counted. The loop has no limit of its own.
    while ((await timesSent()) < 1) await page.waitForTimeout(50);

    const again = await killAndStart(page);
    const goOn = async () => {
      await again.getByTestId('homeBottomBar').waitFor();
      await open(again);
    };
    // The message may come before the form is open or only because it is opened, and a toast can
    // be gone soon. Both therefore run side by side, and neither waits for the other.
    await Promise.all([isTold(again, toast), goOn()]);
    assert.equal(await timesSent(), 1);
  });

  // Skips just the test below; the two above are already registered for this form.
  if (!filled) continue;
  test(`${what} is still filled in after a refusal that came late`, async () => {
    const page = await openInTheMorning(form.employee);
    await open(page);
    await fill(page);
    // A 409 is a clear refusal, unlike a 502. The second of delay leaves time to go to the home,
    // so the refusal arrives when the form is no longer on top.
    await server.rule({ url, delay: 1000, status: 409, body: { error: 'Not now' } });
    await button(page, submit).click();
    await call(page, 'navigate', 'Home2');
    await page.getByText('Not now').waitFor();
    await open(page);
    // The form has been opened twice and may be in the page twice; `last` takes the newer one and
    // keeps two matches from failing the wait.
    await filled(page).last().waitFor();
  });
}

/**
 * Takes what stands before the slash: '2/3' gives '2', and an unset or empty variable gives '1'.
 * The tests below belong to no form of the loop, so they run in part 1 alone and aren't repeated
 * in the others.
 */
const [part] = (process.env.JOURNEY_PART || '1').split('/');
if (part === '1') {
  test('what got no answer two days ago is told, and a new request is sent', async () => {
    const { employee, url, open, fill } = FORMS['a request to restrict the delivery'];
    const timesSent = async () =>
      (await server.requests()).filter((one) => one.method === 'POST' && one.url.includes(url))
        .length;
    const page = await openInTheMorning(employee);
    await open(page);
    await fill(page);
    await server.rule({ url, method: 'POST', lose: 'hang' });
    await button(page, 'Submit').click();
    while ((await timesSent()) < 1) await page.waitForTimeout(50);

    // The span is in minutes: 2 * 24 * 60 = 2880, two days. It passes before the restart, so the
    // app finds a request of that age when it starts.
    await server.skip(2 * 24 * 60);
    const again = await killAndStart(page);
    await again.getByTestId('homeBottomBar').waitFor();
    await open(again);
    await again.getByText('We never learned whether it arrived').waitFor();
    await button(again, 'Okay').click();
    // The form isn't filled in again, so this relies on the values having survived both the
    // restart and the message.
    await button(again, 'Submit').click();
    await again.getByText('Request Submitted!').waitFor();
    // The request that hung and the new one, which the user sent knowingly.
    assert.equal(await timesSent(), 2);
  });

  test('people who have closed the form are told which answer was lost until they have read it', async () => {
    const { employee, url, open, fill } = FORMS['an announcement'];
    let page = await openInTheMorning(employee);
    // A function and not a fixed locator, because `page` is replaced after the restart and the
    // notice has to be looked for in the new one.
    const notice = () => page.getByTestId('lostNotice').filter({ hasText: 'Street closed' });
    await open(page);
    await fill(page);
    // The half second lets the user close the form before the 502 comes, so there is no open form
    // left to show it.
    await server.rule({ url, method: 'POST', delay: 500, status: 502, text: 'Bad gateway' });
    await button(page, 'Submit').click();
    await page.getByRole('button', { name: 'Close' }).last().click();
    await notice().waitFor();

    page = await killAndStart(page);
    await notice().waitFor();
    // Another person signs in on the same phone: the notice belongs to the sender and may not be
    // shown to her, but has to be back when the sender returns.
    await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
    await signIn(page, '10020');
    await page.getByTestId('homeBottomBar').waitFor();
    // There is no event for something that doesn't appear, so a wrong notice gets half a second to
    // show up before it is counted.
    await page.waitForTimeout(500);
    assert.equal(await notice().count(), 0);

    await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
    await signIn(page, employee);
    // Okay puts away the notice but not the unsent announcement, which the form still offers to
    // send again.
    await notice().getByText('Okay').click();
    await notice().waitFor({ state: 'detached' });
    await open(page);
    await button(page, 'Send again').click();
    await page.getByText('Announcement sent').waitFor();
  });

  test('a colleague’s ticket of the same title is nobody else’s success', async () => {
    const { url, open, fill } = FORMS['a ticket for the IT system'];
    // The two phones are opened one after the other, and both forms get the same title.
    const [colleague, page] = [await openInTheMorning('10015'), await openInTheMorning('10010')];
    for (const one of [colleague, page]) {
      await open(one);
      await fill(one);
    }
    // The colleague's ticket has to arrive first, so that the look-up after the 504 finds a record
    // with the right title but of someone else.
    await button(colleague, 'Submit').click();
    await colleague.getByText('Ticket created successfully').waitFor();
    await server.rule({ url, method: 'POST', status: 504 });
    await button(page, 'Submit').click();
    await page.getByText('Is it what you sent?').waitFor();
    await button(page, 'Send again').click();
    await page.getByText('Ticket created successfully').waitFor();
    // `url` holds the number of the second employee, so these are the 504 and the repeated
    // request; the colleague's ticket isn't among them.
    assert.equal((await server.bodies(url)).length, 2);
  });
}
