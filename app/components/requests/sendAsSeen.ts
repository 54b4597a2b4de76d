import { type AppAction, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import type { ServerError } from '@/network/apiClient';
import { callServer } from '@/network/restService';
import { tryFor, within } from '@/network/tryFor';
import { outdateAnswers } from '@/state/answers';
import { saying } from '@/state/sendOnce';

/**
 * People wait for this look at the request before their decision or extension is sent. On a network
 * that is slower they don't: then it goes out without the look.
 */
const LOOK_MS = 1000;
/** The look itself goes on for so long. */
const LONGEST_LOOK_MS = 10_000;

/** What a look gives for a request that a colleague has decided, or that has ended. */
export const OVER = 'over';

export const isChange = ({ error }: ServerError) => error === getText('requestHasChanged');

/**
 * Sends a decision or an extension, unless something else is asked for by now than on the screen (that
 * is the action's `request`). The server only gets the request's id: a decision would also count for
 * what was asked for meanwhile, and an extension would be added to a colleague's. After a refusal all
 * open screens load what there is now.
 */
export const sendAsSeen =
  <Request>(
    /** Gives nothing if the server doesn't tell, and `OVER` only if it does. */
    find: (seen: Request, read: <Answer>(ask: AppAction) => Promise<Answer | null>) => unknown,
    hasChanged: (seen: Request, now: Request, action: AppAction) => boolean,
    isExtension = false,
  ) =>
  async (action: AppAction) => {
    const { request: seen } = action;
    const read = <Answer>(ask: AppAction) =>
      callServer<Answer | null>(within(LONGEST_LOOK_MS, ask));
    let isOver = false;
    const look = async () => {
      const now = await find(seen, read);
      isOver = now === OVER;
      return Boolean(now && !isOver && hasChanged(seen, now as Request, action));
    };
    const refuse = (text: 'requestHasChanged' | 'decidedOnChange') => {
      getStore().dispatch(outdateAnswers());
      throw saying(getText(text));
    };
    const looking = seen ? look() : Promise.resolve(false);
    if (await tryFor(looking, LOOK_MS)) refuse('requestHasChanged');
    const answer = await callServer(action).catch((error) => {
      // A colleague was faster: the request leaves the lists as after a success.
      if (isOver && action.afterwards) getStore().dispatch(action.afterwards);
      throw error;
    });
    // A slow look may have ended meanwhile. Then the success that people expect would be wrong. After an
    // extension it tells nothing: it may already show that one itself.
    if (!isExtension && (await tryFor(looking, 0))) refuse('decidedOnChange');
    return answer;
  };
