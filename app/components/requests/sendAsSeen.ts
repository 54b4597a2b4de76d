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
    const findOther = async () => {
      const waiting = (await find(seen, read)) as Request | undefined;
      const wish = waiting && name(waiting);
      return wish?.startsWith(name(seen)) ? undefined : wish;
    };
    const other = seen && (await tryFor(findOther(), LOOK_MS));
    if (other && !told.has(`${form} ${other}`)) {
      told.add(`${form} ${other}`);
      throw saying(getText('requestHasChanged'));
    }
    return callServer(action);
  };
