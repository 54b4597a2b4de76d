import {
  type Answers,
  FAULTS,
  type Fault,
  hasTyped,
  LOST,
  namePhotos,
  PATIENCE_MS,
  type Phone,
  readRecord,
  readScreen,
  type ServerRecord,
  startPhone,
} from './checklistPhone';
import { numbers } from './random';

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

/** The checklists, and the questions that people change. */
const CHECKLISTS: [name: string, changed: RegExp][] = [
  ['Closing Checks', /./],
  ['Waste Register', /./],
  // The others have parts, which the app treats as one answer.
  ['Food Safety & Hygiene', /^(Photo of the display|Checked by)$/],
];
/** Asks for no more details. */
const allIsWell = (question: string) => (/thrown away/.test(question) ? 'No' : 'Yes');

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

/**
 * Two phones fill a checklist. The steps depend only on the seed. Throws an error with all steps if a
 * rule is broken.
 */
export const play = async (seed: number) => {
  const random = numbers(seed);
  const pick = <Item>(items: Item[]) => items[Math.floor(random() * items.length)];
  const [checklist, changed] = CHECKLISTS[seed % CHECKLISTS.length];
  const phones = await Promise.all(
    Object.entries(PEOPLE).map(([name, id]) => startPhone(name, id, checklist)),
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
        else {
          known[question] = answer;
          if (answer === one.value) typed.delete(question);
        }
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

  /** Rules 4 and 5. What changes in the record during the step may come too late for the form. */
  const checkScreen = async (phone: Phone, last: Answers, record: Answers) => {
    const { typed, known, shown, opened = {}, name } = phone;
    for (const [question, answer] of Object.entries(await readScreen(phone.page))) {
      const own = typed.get(question);
      const isFresh = !(question in shown);
      const before = isFresh ? opened[question] : shown[question];
      const says = `${name}'s form shows "${answer}" for "${question}"`;
      shown[question] = answer;
      if (own?.value === answer) {
        const isNews = (there: string) => ![answer, known[question]].includes(there);
        const isOld = isFresh && isNews(before) && isNews(last[question]);
        if (isOld && !own.isUnsure && !phone.isWaiting)
          fail(`${says}, not the colleague's newer "${before}"`);
        // Both have given the same answer. A section that waits may have what was typed before.
        if (isFresh && before === answer) {
          if (own.earlier.length) own.isUnsure = true;
          else typed.delete(question);
          known[question] = answer;
        }
        continue;
      }
      if (![before, last[question], record[question]].includes(answer))
        fail(`${says}, not "${before}"`);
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
    if (phone.opened) await checkScreen(phone, before.answers, after.answers);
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
    const [count, added] = (shown[question].match(/\d+/g) ?? []).map(Number);
    const isMore = count === 0 || (count < Number(maxValue) && random() < 0.5);
    // The first one is deleted, and a new one comes last.
    return isMore
      ? namePhotos(count + 1, added + 1)
      : namePhotos(count - 1, Math.min(added, count - 1));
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
          /^(0 photos.*)?$/.test(shown) && record.questions[question]?.isMandatory === 'Y',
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
      const questions = Object.entries(await readScreen(phone.page)).flatMap(([one, shown]) => {
        const isAble = value === '' ? isText(one) && shown !== '' : changed.test(one);
        return isAble ? [one] : [];
      });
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
      const { text, isLeft } = phone.opened ? { text: '', isLeft: true } : await phone.look();
      if (!isLeft && text.endsWith('Completed')) return;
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
