import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { callServer } from '@/network/restService';
import { tryFor, within } from '@/network/tryFor';
import { saying } from '@/state/sendOnce';

/** People wait for this look at the request before their decision is sent. */
const LOOK_MS = 3000;

/** What people were told to check. Their next decision on it counts. */
const told = new Set<string>();

/**
 * Sends a decision on the action's `request`, which is what people see. The decision names only its
 * id, so it would also count for an extension that was asked for after the screen had loaded. So
 * this looks at the request first, and refuses if something else waits for a decision now. `name`
 * tells extensions apart; lists may know only the beginning of that name.
 */
export const decideAsSeen =
  <Request>(
    /** Gives nothing if no decision is needed any more: then the server says so. */
    find: (seen: Request, read: <Answer>(ask: AppAction) => Promise<Answer | null>) => unknown,
    name: (request: Request) => string,
  ) =>
  async (action: AppAction) => {
    const { request: seen, form } = action;
    const read = <Answer>(ask: AppAction) => callServer<Answer | null>(within(LOOK_MS, ask));
    const found = async () => (await find(seen, read)) as Request | undefined;
    const waiting = seen && (await tryFor(found(), LOOK_MS));
    const wish = waiting && name(waiting);
    if (wish && !wish.startsWith(name(seen)) && !told.has(`${form} ${wish}`)) {
      told.add(`${form} ${wish}`);
      throw saying(getText('requestHasChanged'));
    }
    return callServer(action);
  };
