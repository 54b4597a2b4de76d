import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { callServer } from '@/network/restService';
import { tryFor, within } from '@/network/tryFor';
import { saying } from '@/state/sendOnce';

/** People wait for this look at the request before their decision or extension is sent. */
const LOOK_MS = 3000;

/** What people were told to check. What they send next counts. */
const told = new Set<string>();

/**
 * Sends a decision on the action's `request`, which is what people see, or an extension of it.
 * Both name only its id. So a decision would also count for what was asked for after the screen had
 * loaded, and an extension would be added to a colleague's. Therefore this looks at the request
 * first, and refuses if it has changed. `name` tells its states apart; lists may know only the
 * beginning of that name.
 */
export const sendAsSeen =
  <Request>(
    /** Gives nothing if the request is over or was decided: then the server says so. */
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
