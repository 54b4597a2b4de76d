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

/**
 * Two people of a store fill the same checklist in random steps. After each step the server's record
 * is compared with what they have seen and typed. The model knows nothing of how the app merges
 * answers, only what people may rely on:
 *
 * 1. A record changes only to what somebody has typed, and only by the phone on which it was typed.
 * 2. What is sent while nobody looks replaces no answer that its sender hasn't seen, and no completed
 *    checklist.
 * 3. After "Good job!" the record has what this person typed, and otherwise what was there before.
 * 4. A form that opens shows the record, except for what was typed on this phone since.
 * 5. In an open form nothing that was typed changes by itself.
 * 6. In the end everybody can finish the checklist.
 */

const STORE = 'KRV66120';
const PHOTO = new URL('../server/files/counter.png', import.meta.url).pathname;
/** Answers by the questions' texts. */
type Answers = Record<string, string>;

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

const answerOf = ({ imagesUploaded, inputValue }: Question) =>
  imagesUploaded ? `${imagesUploaded.filter(Boolean).length} photos` : String(inputValue ?? '');

const readRecord = (checklistName: string) => {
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
type ServerRecord = ReturnType<typeof readRecord>;

// What people see

/** The answers on the screen. */
const readScreen = (page: Page): Promise<Answers> =>
  page
    .locator('input[data-testid=textInput], [role=radiogroup], [data-testid=imagePickerTestId]')
    .evaluateAll((fields) =>
      Object.fromEntries(
        fields
          .filter((field) => field.checkVisibility())
          .map((field) => {
            if (field instanceof HTMLInputElement)
              return [field.getAttribute('aria-label'), field.value];
            const isChoice = field.role === 'radiogroup';
            const frame = isChoice ? field.parentElement : field;
            const chosen = field.querySelector('[aria-checked=true]')?.getAttribute('aria-label');
            const photos = field.querySelectorAll('[data-testid^=deleteButton]').length;
            return [
              frame?.querySelector('[data-testid=mainInnerContainer]')?.textContent,
              isChoice ? (chosen ?? '') : `${photos} photos`,
            ];
          }),
      ),
    );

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

const hasTyped = (typed: Typed | undefined, answer: string) =>
  typed !== undefined && [typed.value, ...typed.earlier].includes(answer);

/** What can happen to a phone's requests during a step. */
interface Fault {
  words: string;
  url: RegExp;
  answer: (route: Route) => Promise<void>;
}

const LOST: Fault = {
  words: 'answers get lost',
  url: SAVES,
  answer: async (route) => {
    await route.fetch();
    await route.abort('connectionreset');
  },
};
const FAULTS: Fault[] = [
  LOST,
  { words: 'nothing is accepted', url: SAVES, answer: (route) => route.fulfill({ status: 503 }) },
  {
    words: 'look-ups fail',
    url: /checklists\/(resume|filled|master)/,
    answer: (route) => route.fulfill({ status: 500 }),
  },
];

class Phone {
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

  private get card() {
    return this.page
      .getByTestId('checklistCard')
      .filter({ visible: true, hasText: this.checklist });
  }

  /** Returns what the checklist's card says, and its buttons. */
  async look() {
    await call(this.page, 'navigate', 'CheckListScreen');
    await this.card.waitFor();
    await this.settle();
    const text = (await this.card.innerText()).replace(/\s+/g, ' ').trim();
    return { text, buttons: await this.card.getByRole('button').allInnerTexts() };
  }

  /** Uses a button of the card. Most open the form. */
  async tap(button: string) {
    await this.card.getByRole('button', { name: button, exact: true }).click();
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
    if (answer.endsWith('photos')) {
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

  /** Whether the form says that something was replaced. */
  isTold(value: string) {
    return this.page.getByRole('alert').filter({ hasText: value }).first().isVisible();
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

// The game

/** Always the same numbers for a seed, from 0 to 1. */
const numbers = (seed: number) => {
  let state = seed * 2654435761;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
};

/** The checklists, and the questions that people change. */
const CHECKLISTS: [name: string, changed: RegExp][] = [
  ['Closing Checks', /./],
  ['Waste Register', /./],
  // The others have parts, which the app treats as one answer.
  ['Food Safety & Hygiene', /^(Photo of the display|Checked by)$/],
];
/** Asks for no more details. */
const allIsWell = (question: string) => (/thrown away/.test(question) ? 'No' : 'Yes');

/** The app tries again by itself every 15 seconds. */
const PATIENCE_MS = 40_000;
/** Steps before both people finish the checklist. */
const TURNS = 12;

const times = <Item>(count: number, item: Item) => Array.from({ length: count }, () => item);

interface Step {
  words: string;
  run: () => Promise<unknown>;
  /** It sends what is on the screen. Everything else goes out without anybody looking. */
  isSeen?: boolean;
}

const PEOPLE = { A: '10015', B: '10010' };

const startPhone = async ([name, employee]: [string, string], checklist: string) => {
  const page = await openHome(employee);
  const { latitude, longitude } = storeBy(STORE);
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude, longitude });
  return new Phone(name, page, checklist);
};

/**
 * Two phones fill a checklist. The steps depend only on the seed. Throws an error with all steps if a
 * rule is broken.
 */
export const play = async (seed: number) => {
  const random = numbers(seed);
  const pick = <Item>(items: Item[]) => items[Math.floor(random() * items.length)];
  const [checklist, changed] = CHECKLISTS[seed % CHECKLISTS.length];
  const phones = await Promise.all(
    Object.entries(PEOPLE).map((person) => startPhone(person, checklist)),
  );
  const steps: string[] = [];
  let record = readRecord(checklist);

  const fail = (reason: string): never => {
    throw new Error([reason, `${checklist}:`, ...steps].join('\n'));
  };

  /** Rules 1 and 2. */
  const checkRecord = (before: ServerRecord, after: ServerRecord, isSeen: boolean) => {
    if (phones.some(({ wasWarned }) => wasWarned)) return;
    for (const [question, answer] of Object.entries(after.answers)) {
      const was = before.answers[question];
      if (was === answer) continue;
      const change = `the record of "${question}" changed from "${was}" to "${answer}"`;
      const authors = phones.filter(({ typed }) => hasTyped(typed.get(question), answer));
      if (!authors.length) fail(`${change}, which nobody had typed`);
      if (isSeen) continue;
      if (before.isDone) fail(`${change} unseen, after the checklist was completed`);
      if (!authors.some(({ known }) => known[question] === was))
        fail(`${change} unseen, though ${authors[0].name} never saw "${was}"`);
    }
  };

  /** Forgets what has arrived. */
  const accept = (before: ServerRecord, after: ServerRecord, isLost: boolean) => {
    for (const { typed, known } of phones.filter(({ hasSent }) => hasSent)) {
      for (const [question, one] of typed) {
        const answer = after.answers[question];
        if (!hasTyped(one, answer)) continue;
        if (isLost || answer === before.answers[question]) one.isUnsure = true;
        else known[question] = answer;
        if (known[question] === one.value) typed.delete(question);
      }
    }
  };

  /** Rule 3. */
  const checkSuccess = (phone: Phone, before: ServerRecord, after: ServerRecord) => {
    if (!after.isDone) fail(`${phone.name} sees a success, but the checklist isn't complete`);
    for (const [question, was] of Object.entries(before.answers)) {
      const typed = phone.typed.get(question);
      const answer = after.answers[question];
      if (answer === (typed?.value ?? was) || (typed?.isUnsure && answer === was)) continue;
      if (phone.wasWarned && answer === phone.shown[question]) continue;
      const there = typed ? `${phone.name} typed "${typed.value}"` : `the record said "${was}"`;
      fail(`${there} for "${question}", but after the success it says "${answer}"`);
    }
  };

  /** Rules 4 and 5. */
  const checkScreen = async (phone: Phone, record: Answers) => {
    const { typed, known, shown, opened = {}, name } = phone;
    for (const [question, answer] of Object.entries(await readScreen(phone.page))) {
      const own = typed.get(question);
      const isFresh = !(question in shown);
      const before = isFresh ? opened[question] : shown[question];
      const says = `${name}'s form shows "${answer}" for "${question}"`;
      shown[question] = answer;
      if (own?.value === answer) {
        const isOld = isFresh && ![answer, known[question]].includes(before);
        if (isOld && !own.isUnsure && !phone.isWaiting)
          fail(`${says}, not the colleague's newer "${before}"`);
        continue;
      }
      if (answer !== before && answer !== record[question]) fail(`${says}, not "${before}"`);
      const isKept = own && !own.isUnsure && !phone.isWaiting;
      if (isKept && (!isFresh || before === known[question]))
        fail(`${says}, not the typed "${own.value}"`);
      const isTold = !own || phone.isWaiting || (await phone.isTold(own.value));
      if (!isTold) fail(`${says}, and doesn't say that it has replaced "${own?.value}"`);
      typed.delete(question);
      known[question] = answer;
    }
  };

  /** Takes a step and compares what was there before with what is there now. */
  const take = async (phone: Phone, { words, run, isSeen = false }: Step, fault?: Fault) => {
    steps.push(
      `${steps.length + 1}. ${phone.name} ${words}${fault ? ` while ${fault.words}` : ''}`,
    );
    if (fault) await phone.page.context().route(fault.url, fault.answer);
    const result = await run().catch((error) => fail(String(error)));
    await phone.settle();
    if (fault) await phone.page.context().unroute(fault.url);
    if (result) steps[steps.length - 1] += `: "${result}"`;
    const before = record;
    const after = readRecord(checklist);
    record = after;
    checkRecord(before, after, isSeen);
    if (result === 'Good job!') {
      checkSuccess(phone, before, after);
      phone.typed.clear();
    }
    if (result === 'Saved for Submission!') phone.isWaiting = true;
    accept(before, after, fault === LOST);
    if (!phone.typed.size) phone.isWaiting = false;
    if (phone.opened) await checkScreen(phone, after.answers);
    for (const one of phones) one.endStep();
  };

  const answer = (phone: Phone, question: string, value = newAnswer(phone, question)): Step => ({
    words: value ? `answers "${question}" with "${value}"` : `clears "${question}"`,
    run: async () => {
      const before = phone.typed.get(question);
      const earlier = before ? [...before.earlier, before.value] : [];
      const isUnsure = record.answers[question] === value;
      phone.typed.set(question, { value, earlier, isUnsure });
      await phone.answer(question, value);
    },
  });
  const isText = (question: string) => {
    const { values, imagesUploaded } = record.questions[question];
    return changed.test(question) && !values && !imagesUploaded;
  };
  const newAnswer = ({ name, shown }: Phone, question: string) => {
    const { values, imagesUploaded, maxValue } = record.questions[question];
    if (values) return changed.test(question) ? pick(values) : allIsWell(question);
    if (!imagesUploaded) return `${name}${steps.length + 1}`;
    const count = Number.parseInt(shown[question], 10);
    const isMore = count === 0 || (count < Number(maxValue) && random() < 0.5);
    return `${isMore ? count + 1 : count - 1} photos`;
  };

  const go = (phone: Phone, where: 'next' | 'previous'): Step => ({
    words: `goes to the ${where} section`,
    run: () => phone.go(where),
    isSeen: true,
  });
  /** Opens the checklist, or decides about a submission that waits. */
  const start = async (phone: Phone, fault?: Fault) => {
    const { buttons } = await phone.look();
    if (!buttons.length) return phone.page.waitForTimeout(100);
    const button = pick(buttons);
    await take(phone, { words: `taps "${button}"`, run: () => phone.tap(button) }, fault);
  };
  const setOnline = (phone: Phone, isOnline: boolean) => ({
    words: isOnline ? 'is online again' : 'goes offline',
    run: () => phone.setOnline(isOnline),
  });

  /** Answers what is missing, looks at all sections and submits. */
  const submit = async (phone: Phone, fault?: Fault) => {
    while (phone.opened) {
      const missing = Object.entries(await readScreen(phone.page)).find(
        ([question, shown]) =>
          /^(0 photos)?$/.test(shown) && record.questions[question]?.isMandatory === 'Y',
      );
      if (missing) await take(phone, answer(phone, missing[0]));
      else if (await phone.isAt('last')) break;
      else await take(phone, go(phone, 'next'));
    }
    await take(phone, { words: 'submits', run: () => phone.submit(), isSeen: true }, fault);
  };

  /** What a person may do next. The likelier, the more often it is listed. */
  const choices = (phone: Phone): (() => Promise<void>)[] => {
    const fault = random() < 0.3 ? pick(FAULTS) : undefined;
    const by = (step: Step) => () => take(phone, step, fault);
    const network = by(setOnline(phone, !phone.isOnline));
    if (!phone.opened && !phone.isOnline) return [network];
    if (!phone.opened) return [() => start(phone, fault)];

    const change = async (value?: '') => {
      const questions = Object.keys(await readScreen(phone.page)).filter((one) =>
        value === '' ? isText(one) : changed.test(one),
      );
      if (questions.length) await take(phone, answer(phone, pick(questions), value));
    };
    const changeAndGo = async (value?: '') => {
      await change(value);
      await take(phone, go(phone, pick(['next', 'previous'])), fault);
    };
    return [
      ...times(6, () => change()),
      ...times(6, () => changeAndGo()),
      ...times(3, () => changeAndGo('')),
      ...times(2, by(go(phone, 'next'))),
      ...times(2, by(go(phone, 'previous'))),
      ...times(2, by({ words: 'leaves the form', run: () => phone.leave(), isSeen: true })),
      ...times(3, () => submit(phone, fault)),
      ...times(2, network),
      by({ words: 'is killed and started again', run: () => phone.restart() }),
    ];
  };

  /** Rule 6. */
  const finish = async (phone: Phone) => {
    if (!phone.isOnline) await take(phone, setOnline(phone, true));
    const end = Date.now() + PATIENCE_MS;
    while (Date.now() < end) {
      if (!phone.opened && (await phone.look()).text.endsWith('Completed')) return;
      if (!phone.opened) await start(phone);
      // Answers may be missing in the sections before, too.
      while (phone.opened && !(await phone.isAt('first'))) await take(phone, go(phone, 'previous'));
      if (phone.opened) await submit(phone);
    }
    fail(`${phone.name} can't finish the checklist. Its card says "${(await phone.look()).text}"`);
  };

  for (const phone of phones) await start(phone);
  for (let turn = 0; turn < TURNS; turn++) {
    const busy = phones.filter(
      (one) => one.opened || one.isWaiting || !one.isOnline || !record.isDone,
    );
    if (busy.length) await pick(choices(pick(busy)))();
  }
  for (const phone of phones) await finish(phone);
};
