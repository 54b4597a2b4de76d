import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { GIVEN_UP, NO_ANSWER } from './refusals';

/** An upload without any progress for this long is aborted. Slow uploads have no limit. */
const STILL = 60_000;
/** Uploads that take longer than this show a progress bar. */
const LONG = 5_000;

interface LongUpload {
  /** Who sends it. */
  owner: string | null;
  /** How much of it has left the phone, from 0 to 1. */
  share: number;
  cancel: () => void;
}

let long: readonly LongUpload[] = [];
const listeners = new Set<() => void>();
const setLong = (uploads: readonly LongUpload[]) => {
  long = uploads;
  for (const listener of listeners) listener();
};

/** Uploads that show their progress, for `useSyncExternalStore`. */
export const getLongUploads = () => long;
export const onLongUploads = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

const running = new Set<() => void>();

/** For the end of a session: otherwise an upload could arrive after its form was sent again. */
export const abandonUploads = () => {
  for (const abandon of [...running]) abandon();
};

interface Call {
  method: string;
  headers: Record<string, string>;
  body: FormData | string | undefined;
  signal?: AbortSignal;
}

const cancelled = () => ({
  isCancelled: true,
  error: getText('uploadCancelled'),
  error_description: getText('uploadCancelledText'),
});

/** Like `fetch`, which doesn't report upload progress. */
export const upload = (url: string, { method, headers, body, signal }: Call) =>
  new Promise<{ ok: boolean; status: number; statusText: string; text: string }>(
    (resolve, reject) => {
      const request = new XMLHttpRequest();
      // Somebody else may sign in before it ends.
      const owner = getLoggedInEmpId();
      let share = 0;
      let shown: LongUpload | undefined;
      let still: ReturnType<typeof setTimeout>;

      const end = () => {
        clearTimeout(still);
        clearTimeout(showing);
        signal?.removeEventListener('abort', cancel);
        running.delete(giveUp);
        if (shown) setLong(long.filter((one) => one !== shown));
      };
      const fail = () => {
        end();
        reject(NO_ANSWER);
      };
      const giveUp = (why: object = GIVEN_UP) => {
        end();
        reject(why);
        request.abort();
      };
      // Servers process only what has come whole. After the last byte nobody knows.
      const cancel = () => giveUp(share < 1 ? cancelled() : { ...GIVEN_UP, isCancelled: true });
      const move = () => {
        clearTimeout(still);
        still = setTimeout(giveUp, STILL);
      };
      const show = () => {
        const next = { owner, share, cancel };
        setLong([...long.filter((one) => one !== shown), next]);
        shown = next;
      };

      if (signal?.aborted) return reject(cancelled());
      const showing = setTimeout(() => method !== 'GET' && show(), LONG);
      move();
      request.upload.onprogress = ({ loaded, total }) => {
        share = total > 0 ? loaded / total : 0;
        move();
        if (shown) show();
      };
      request.onprogress = move;
      request.onload = () => {
        end();
        const { status, statusText, responseText } = request;
        const ok = status >= 200 && status < 300;
        resolve({ ok, status, statusText: statusText ?? '', text: responseText });
      };
      request.onerror = fail;
      request.ontimeout = fail;
      signal?.addEventListener('abort', cancel);
      running.add(giveUp);

      request.open(method, url);
      for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
      request.send(body);
    },
  );
