import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { callServer } from '@/network/restService';
import { tryFor, within } from '@/network/tryFor';
import { saying } from '@/state/sendOnce';

/** People wait for this look at the request before their decision or extension is sent. */
const LOOK_MS = 3000;

/** The changes that people were told about. What they send afterwards takes them into account. */
const told = new Set<string>();

/**
 * Sends a decision or an extension, unless the request has changed since the screen loaded it (that
 * is the action's `request`). The server only gets the request's id: a decision would also count for
 * what was asked for meanwhile, and an extension would be added to a colleague's.
 */
export const sendAsSeen =
  <Request>(
    /** Gives nothing if the request is over or was decided: then the server says so. */
    find: (seen: Request, read: <Answer>(ask: AppAction) => Promise<Answer | null>) => unknown,
    /** Differs for each change of the request. Lists may know only the beginning of this text. */
    getVersion: (request: Request) => string,
  ) =>
  async (action: AppAction) => {
    const { request: seen, form } = action;
    const read = <Answer>(ask: AppAction) => callServer<Answer | null>(within(LOOK_MS, ask));
    const findChange = async () => {
      const now = (await find(seen, read)) as Request | undefined;
      const version = now && getVersion(now);
      return version?.startsWith(getVersion(seen)) ? undefined : version;
    };
    const change = seen && (await tryFor(findChange(), LOOK_MS));
    if (change && !told.has(`${form} ${change}`)) {
      told.add(`${form} ${change}`);
      throw saying(getText('requestHasChanged'));
    }
    return callServer(action);
  };
