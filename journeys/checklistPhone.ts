import { readFileSync } from 'node:fs';
import dayjs from 'dayjs';
import type { Locator, Page, Request, Route } from 'playwright-core';
import type { ChecklistDocument, Question, ToDoList } from '../app/features/checklists/records';
import { clock } from '../server/core/clock';
import { createRouter } from '../server/core/router';
import { DAY } from '../server/features/checklistCatalogue';
import { questionsOf } from '../server/features/checklistQuestions';
import { checklistRoutes } from '../server/features/checklists';
import { employeeBy, storeBy } from '../server/organisation';
import { button, call, killAndStart, onTop, openHome } from './browser';

const STORE = 'KRV66120';
const PHOTO = new URL('../server/files/counter.png', import.meta.url).pathname;
/** How long the server takes for an answer, in milliseconds. */
export const DELAY = Number(process.env.DELAY ?? 0);
/** How long the phones may take until everything is sent. The app tries again by itself. */
export const PATIENCE_MS = 60_000 + 20 * DELAY;
/** Answers by the questions' texts. */
export type Answers = Record<string, string>;

// The server's record

const find = createRouter(checklistRoutes);

/** Asks the stand-in server directly, so that failures meant for the phones don't matter. */
const ask = (method: string, path: string, fields: object) => {
  const found = find('adapter', method, `/v1/checklists/${path}`);
  if (!found) throw new Error(`No ${path}`);
  const given = { ...fields, date: dayjs(clock.now()).format(DAY), role: 'GDM' };
  const employee = employeeBy('10010');
  const call = { params: {}, query: given, body: given, headers: {}, employee, now: clock.now() };
  return found.route.handler(call as never) as never;
};

const nested = (question: Question): Question[] => {
  const { detailsYes, detailsNo, details, imageUpload, comment } = question;
  const parts = [detailsYes, detailsNo, details, [imageUpload, comment]].flatMap(
    (one) => one ?? [],
  );
  return [question, ...parts.flatMap((one) => (one ? nested(one) : []))];
};

/** Each phone compresses its photos, so that they differ from this one, which the server has at first. */
const FIRST_PHOTO = readFileSync(PHOTO);

/** Tells a photo that has replaced another. */
export const namePhotos = (count: number, added: number) => `${count} photos, ${added} added`;
const arePhotos = (answer: string) => answer.includes(' photos, ');

const answerOf = ({ imagesUploaded, inputValue }: Question) => {
  if (!imagesUploaded) return String(inputValue ?? '');
  const photos = (imagesUploaded as string[]).filter(Boolean);
  const added = photos.filter((photo) => !photo.endsWith(FIRST_PHOTO.toString('base64')));
  return namePhotos(photos.length, added.length);
};

export const readRecord = (checklistName: string) => {
  const { list }: ToDoList = ask('POST', 'toDoList', { storeIds: [STORE] });
  const item = list?.find((one) => one.checklistName === checklistName);
  const isDone = item?.currentStatus === 'Completed';
  const what = { checklistName, storeId: STORE, storeIds: STORE, frequency: item?.frequency };
  const document: ChecklistDocument = ask('GET', isDone ? 'filled' : 'resume', what);
  const questions = Object.fromEntries(
    questionsOf(document.ChecklistDetails)
      .flatMap(nested)
      // Has a default value, which counts once people have seen it.
      .filter(({ identifier }) => identifier !== 'incremental-textbox')
      .map((question) => [question.label as string, question]),
  );
  const answers: Answers = Object.fromEntries(
    Object.entries(questions).map(([label, question]) => [label, answerOf(question)]),
  );
  return { isDone, questions, answers };
};
export type ServerRecord = ReturnType<typeof readRecord>;

// What people see

/** The answers on the screen. */
export const readScreen = async (page: Page): Promise<Answers> => {
  const fields = page.locator(
    'input[data-testid=textInput], [role=radiogroup], [data-testid=imagePickerTestId]',
  );
  const shown = await fields.evaluateAll(
    (all, firstSize) =>
      Promise.all(
        all
          .filter((field) => field.checkVisibility())
          .map(async (field) => {
            if (field instanceof HTMLInputElement)
              return [field.getAttribute('aria-label'), field.value];
            const isChoice = field.role === 'radiogroup';
            const frame = isChoice ? field.parentElement : field;
            const chosen = field.querySelector('[aria-checked=true]')?.getAttribute('aria-label');
            const photos = [...field.querySelectorAll<HTMLImageElement>('img[src^="blob:"]')];
            const files = await Promise.all(
              photos.map(async ({ src }) => (await fetch(src)).blob()),
            );
            const added = files.filter(({ size }) => size !== firstSize);
            return [
              frame?.querySelector('[data-testid=mainInnerContainer]')?.textContent,
              isChoice ? (chosen ?? '') : `${photos.length} photos, ${added.length} added`,
            ];
          }),
      ),
    FIRST_PHOTO.length,
  );
  return Object.fromEntries(shown);
};

// What the phones do

/** Something typed that isn't known to be recorded. */
interface Typed {
  value: string;
  /** What was typed before. The section may wait with it. */
  earlier: string[];
  /** The server may have it already: its answer was lost, or the record said the same before. */
  isUnsure: boolean;
}

/** Waits until the page has nothing to do. Returns whether the app is still working. */
const idle = (page: Page) =>
  page.evaluate(async () => {
    await new Promise((resolve) => requestIdleCallback(resolve, { timeout: 1000 }));
    const signs = '[data-testid=submitting], [data-testid=checklistCard] [aria-busy=true]';
    // Between two requests only the queue knows that it is sending.
    // biome-ignore lint/suspicious/noExplicitAny: the page's own handles
    const { offlineSyncRequestQueue: queue } = (globalThis as any).tavir.getState().ChecklistState;
    const isSending = Object.values(queue).some((one) => (one as { isSyncing?: true }).isSyncing);
    return isSending || document.querySelector(signs) !== null;
  });

const SAVES = /checklists\/(save|partialSave)$/;
/** The app saves typed text within this time. */
const SAVING_MS = 400;

export const hasTyped = (typed: Typed | undefined, answer: string) =>
  typed !== undefined && [typed.value, ...typed.earlier].includes(answer);

/** What can happen to a phone's requests during a step. */
export interface Fault {
  words: string;
  url: RegExp;
  answer: (route: Route) => Promise<void>;
}

export const LOST: Fault = {
  words: 'answers get lost',
  url: SAVES,
  answer: async (route) => {
    await route.fetch();
    await route.abort('connectionreset');
  },
};
export const FAULTS: Fault[] = [
  LOST,
  { words: 'nothing is accepted', url: SAVES, answer: (route) => route.fulfill({ status: 503 }) },
  {
    words: 'look-ups fail',
    url: /checklists\/(resume|filled|master)/,
    answer: (route) => route.fulfill({ status: 500 }),
  },
  {
    words: 'submitted checklists are kept from it',
    url: /checklists\/filled/,
    answer: (route) => route.fulfill({ status: 404, json: { error: 'No record found' } }),
  },
];

export class Phone {
  typed = new Map<string, Typed>();
  /** The record as this phone has seen it. */
  known: Answers = {};
  /** The record when the form was opened; unset while none is open. */
  opened?: Answers;
  /** What the open form has shown. */
  shown: Answers = {};
  isOnline = true;
  /** A submission waits for the server. */
  isWaiting = false;
  hasSent = false;
  /** The app has told this person that colleagues' answers may be replaced. */
  wasWarned = false;
  private running = new Set<Request>();
  private typedAt = 0;

  constructor(
    readonly name: string,
    public page: Page,
    private readonly checklist: string,
  ) {
    const context = page.context();
    context.on('request', (request) => {
      if (!/\/(checklists|geofencing)\//.test(request.url())) return;
      this.running.add(request);
      this.hasSent ||= SAVES.test(request.url());
    });
    context.on('requestfinished', (request) => this.running.delete(request));
    context.on('requestfailed', (request) => this.running.delete(request));
  }

  /** Waits until the app has nothing more to do. */
  async settle() {
    let rounds = 0;
    while (rounds < 3) {
      const isBusy = (await idle(this.page)) || this.running.size > 0;
      rounds = isBusy ? 0 : rounds + 1;
    }
  }

  endStep() {
    // Otherwise its answers are still on their way.
    if (!this.running.size) this.hasSent = false;
    this.wasWarned = false;
  }

  private get submitButton() {
    const buttons = '[data-testid=submitChecklist],[data-testid=isSubmitData]';
    return this.page.locator(buttons).filter({ visible: true });
  }

  /** What the list says of the checklist: its card, and the submissions that wait for a decision. */
  private async find(testId: string) {
    await call(this.page, 'navigate', 'CheckListScreen');
    await this.page.getByTestId('checklistCard').first().waitFor();
    await this.settle();
    return this.page
      .getByTestId('checklist')
      .getByTestId(testId)
      .filter({ visible: true, hasText: this.checklist });
  }

  /** Returns what the checklist's card says, and all buttons that concern the checklist. */
  async look() {
    const card = await this.find('checklistCard');
    const rows = await this.find('stuckChecklist');
    const text = (await card.innerText()).replace(/\s+/g, ' ').trim();
    const buttons = [card, rows].map((one) =>
      one.locator('[role=button]:not([aria-disabled=true])').allInnerTexts(),
    );
    return { text, buttons: (await Promise.all(buttons)).flat(), isLeft: (await rows.count()) > 0 };
  }

  /** Uses one of these buttons. Most open the form. */
  async tap(button: string) {
    await this.page
      .getByTestId('checklist')
      .locator('[data-testid=checklistCard], [data-testid=stuckChecklist]')
      .filter({ visible: true, hasText: this.checklist })
      .getByRole('button', { name: button, exact: true })
      .first()
      .click();
    await this.settle();
    await this.confirm();
    if (button === 'Discard') this.typed.clear();
    this.wasWarned = button === 'Send anyway';
    if (!(await this.submitButton.isVisible())) return;
    this.opened = readRecord(this.checklist).answers;
    this.shown = {};
  }

  async leave() {
    await this.page.goBack();
    this.opened = undefined;
  }

  async answer(question: string, answer: string) {
    const { page } = this;
    const frame = page
      .locator('[data-testid=mainContainer], [data-testid=imagePickerTestId]')
      .filter({ visible: true, hasText: question })
      .last();
    if (arePhotos(answer)) {
      const isMore = answer > this.shown[question];
      if (isMore) await this.addPhoto(frame);
      else await frame.getByTestId('deleteButton0').click();
    } else if (await frame.isVisible()) {
      await frame.getByRole('radio', { name: answer, exact: true }).click();
    } else await page.getByLabel(question, { exact: true }).fill(answer);
    this.typedAt = Date.now();
  }

  private async addPhoto(question: Locator) {
    await question.getByLabel('Add a photo').click();
    const chooser = this.page.waitForEvent('filechooser');
    await this.page.getByTestId('addImageFromLibrary').click();
    const count = await question.getByTestId(/^deleteButton/).count();
    await (await chooser).setFiles(PHOTO);
    await question.getByTestId(`deleteButton${count}`).waitFor();
  }

  /** Checklists without sections have no such button. */
  async go(where: 'next' | 'previous') {
    const arrow = onTop(this.page)(`${where}Section`);
    if (await arrow.isVisible()) await arrow.click();
  }

  /** Whether the first or the last section is open. Checklists without sections have only one. */
  async isAt(end: 'first' | 'last') {
    const titles = this.page.locator('[data-testid^=section][role=listitem]');
    if (!(await titles.count())) return true;
    return (await titles[end]().getAttribute('aria-current')) === 'step';
  }

  /** Whether the form says that something was replaced. It repeats texts, but no photos. */
  isTold(value: string) {
    const hasText = arePhotos(value) ? 'A colleague has changed this' : value;
    return this.page.getByRole('alert').filter({ hasText }).first().isVisible();
  }

  /** Returns the result that the app shows, if any. */
  async submit() {
    await this.submitButton.click();
    await this.settle();
    this.wasWarned = await this.confirm();
    const title = onTop(this.page)('outcomeTitle');
    if (await title.isVisible()) {
      const result = await title.innerText();
      await button(this.page, 'Okay').click();
      this.opened = undefined;
      return result;
    }
    // Closes the sheet with the reason of a failure.
    const isCovered = await this.submitButton.evaluate((one) => one.closest('[inert]') !== null);
    if (isCovered) await this.page.goBack();
  }

  /** Goes on if the app asks. Returns whether it did. */
  private async confirm() {
    const dialog = this.page.getByRole('alertdialog');
    const isAsked = await dialog.isVisible();
    if (isAsked) await dialog.getByRole('button').last().click();
    await this.settle();
    return isAsked;
  }

  async setOnline(isOnline: boolean) {
    this.isOnline = isOnline;
    await this.page.context().setOffline(!isOnline);
  }

  async restart() {
    await this.page.waitForTimeout(Math.max(0, this.typedAt + SAVING_MS - Date.now()));
    this.page = await killAndStart(this.page);
    this.running.clear();
    this.isOnline = true;
    this.opened = undefined;
    await this.page.getByTestId('homeBottomBar').waitFor();
  }
}

/** Signs in on a new phone, which is in the store. */
export const startPhone = async (name: string, employee: string, checklist: string) => {
  const page = await openHome(employee);
  const { latitude, longitude } = storeBy(STORE);
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude, longitude });
  return new Phone(name, page, checklist);
};
