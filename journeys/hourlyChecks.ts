import { call, server } from './browser';
import { FAULTS, type Fault, PATIENCE_MS, type Phone, startPhone } from './checklistPhone';
import { numbers } from './random';

const CHECKLIST = 'Oil Temperature';
const TURNS = 14;

const REFUSED: Fault = {
  words: 'the server refuses',
  url: /checklists\/save$/,
  answer: (route) => route.fulfill({ json: { success: false, description: 'Not now' } }),
};

/** What may have become of a submitted check, apart from being recorded once. */
interface Check {
  phone: Phone;
  isDone?: boolean;
  mayMiss?: boolean;
  mayRepeat?: boolean;
}

/**
 * Two people fill an hourly checklist in random steps, with outages, refusals and taps on whatever the
 * list offers. Each check that they have submitted must be recorded once, with what they typed: only
 * those that they discard may be missing, and only those that they send although nobody knows whether
 * they have arrived may count twice.
 */
export const playHourly = async (seed: number) => {
  const random = numbers(seed);
  const pick = <Item>(items: Item[]) => items[Math.floor(random() * items.length)];
  const phones = await Promise.all([
    startPhone('A', '10015', CHECKLIST),
    startPhone('B', '10010', CHECKLIST),
  ]);
  const checks = new Map<string, Check>();
  const steps: string[] = [];
  const fail = (reason: string): never => {
    throw new Error([reason, ...steps].join('\n'));
  };

  const take = async (phone: Phone, words: string, run: () => Promise<unknown>, fault?: Fault) => {
    steps.push(`${phone.name} ${words}${fault ? ` while ${fault.words}` : ''}`);
    if (fault) await phone.page.context().route(fault.url, fault.answer);
    const result = await run().catch((error) => fail(String(error)));
    await phone.settle();
    if (fault) await phone.page.context().unroute(fault.url);
    if (result) steps[steps.length - 1] += `: "${result}"`;
    const own = [...checks.values()].filter((check) => check.phone === phone);
    // Its answers are those of the last one.
    const last = own.at(-1);
    if (last && result === 'Good job!') last.isDone = true;
    // The server says that nothing was recorded.
    const isDenied = fault?.url.test('checklists/filled');
    for (const check of own) check.mayRepeat ||= isDenied && !check.isDone;
  };

  const begin = async (phone: Phone) => {
    await phone.look();
    await take(phone, 'begins a check', () => phone.tap('Start Filling'));
  };
  const answer = async (phone: Phone) => {
    const value = `${phone.name}${steps.length}`;
    checks.set(value, { phone });
    await take(phone, `answers with ${value}`, async () => {
      await phone.answer('Temperature of the fryer', value);
      await phone.answer('Is all in order?', 'Yes');
    });
  };

  /** Fills the next check, or sends one that was opened again. */
  const fill = async (phone: Phone, fault?: Fault) => {
    if (!phone.opened) {
      await begin(phone);
      await answer(phone);
    }
    await take(phone, 'submits', () => phone.submit(), fault);
    if (phone.opened) await take(phone, 'leaves the form', () => phone.leave());
  };

  /** Taps a button of a check that waits for a decision. */
  const decide = async (phone: Phone, fault?: Fault, wanted?: string) => {
    const { buttons, isLeft } = await phone.look();
    const offered = buttons.filter((button) => button !== 'Start Filling');
    if (!isLeft || !offered.length) return;
    const button = wanted ?? pick(offered);
    for (const check of checks.values()) {
      if (check.phone !== phone) continue;
      if (button === 'Discard') check.mayMiss = true;
      else check.mayRepeat = true;
    }
    await take(phone, `taps "${button}"`, () => phone.tap(button), fault);
    if (phone.opened) await fill(phone, fault);
  };

  const connect = (phone: Phone, isOnline: boolean) =>
    take(phone, isOnline ? 'is online again' : 'goes offline', () => phone.setOnline(isOnline));

  for (let turn = 0; turn < TURNS; turn++) {
    const phone = pick(phones);
    const fault = random() < 0.6 ? pick([...FAULTS, REFUSED]) : undefined;
    if (!phone.isOnline) await connect(phone, true);
    const steps = [
      () => fill(phone, fault),
      () => fill(phone, fault),
      () => decide(phone, fault),
      () => take(phone, 'is killed and started again', () => phone.restart(), fault),
      async () => {
        await begin(phone);
        await connect(phone, false);
        await answer(phone);
        await take(phone, 'submits', () => phone.submit());
      },
    ];
    await pick(steps)();
  }

  for (const phone of phones) {
    if (!phone.isOnline) await connect(phone, true);
    const end = Date.now() + PATIENCE_MS;
    const isEmpty = async () => {
      const { ChecklistState } = await call(phone.page, 'getState');
      return Object.keys(ChecklistState.offlineSyncRequestQueue).length === 0;
    };
    while (!(await isEmpty())) {
      if (Date.now() > end) fail(`${phone.name} still has unsent checks`);
      await decide(phone, undefined, 'Send anyway');
      await phone.page.waitForTimeout(500);
    }
  }

  const bodies = await server.bodies('/checklists/save');
  const recorded = bodies.map(({ checklistBody }) =>
    String(checklistBody.ChecklistDetails.items[0].inputValue),
  );
  for (const [value, { mayMiss, mayRepeat }] of checks) {
    const count = recorded.filter((one) => one === value).length;
    if (count === 0 && !mayMiss) fail(`${value} is missing`);
    if (count > 1 && !mayRepeat) fail(`${value} is recorded ${count} times`);
  }
};
