import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ShowToastMessage } from '@/components/messages/toast';
import type { AppAction } from '@/core/store';
import type { ServerError } from '@/network/apiClient';
import { markSending } from '@/state/drafts';
import { useDispatch } from '@/state/hooks';
import type { Then } from '@/state/requests';

const showError = ({ error, error_description }: ServerError) =>
  ShowToastMessage(error_description || error || undefined);

/** What a screen sends, and the steps that follow. */
type Send = (
  /**
   * With an `onDone` of its own for what an answer means wherever people are by then; the draft that
   * it names as its `form` is marked as being sent.
   */
  action: AppAction,
  /** The screen's next step. It waits while another screen covers this one, and goes with it. */
  // biome-ignore lint/suspicious/noExplicitAny: answers are as the server sends them
  onDone?: (answer: any) => void,
  /** A toast if unset, or once the screen is gone: people see it wherever they are by then. */
  onRefused?: (error: ServerError) => void,
  /** In place of the next step once the screen is gone. */
  // biome-ignore lint/suspicious/noExplicitAny: answers are as the server sends them
  onMissed?: (answer: any) => void,
) => void;

/**
 * Sends a screen's writes, one at a time about each thing, such as a request in a list; gives those
 * that are on their way.
 */
export const useWrites = (): [
  send: (about: string, ...write: Parameters<Send>) => void,
  running: readonly string[],
] => {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const [shown, setShown] = useState<readonly string[]>([]);
  const running = useRef(shown);
  const isGone = useRef(false);
  const waiting = useRef<(() => void)[]>([]);

  useEffect(() => {
    isGone.current = false;
    const stop = navigation.addListener('focus', () => {
      // A step may cover the screen again: the next ones then wait on.
      do waiting.current.shift()?.();
      while (waiting.current.length && navigation.isFocused());
    });
    return () => {
      isGone.current = true;
      stop();
    };
  }, [navigation]);

  const send = useCallback(
    (about: string, ...[action, onDone, onRefused, onMissed]: Parameters<Send>) => {
      if (running.current.includes(about)) return;
      const setRunning = (all: readonly string[]) => {
        running.current = all;
        setShown(all);
      };
      const { form } = action;
      setRunning([...running.current, about]);
      if (form) dispatch(markSending(form, true));
      const onTop = (step: () => void) => {
        if (navigation.isFocused()) step();
        else waiting.current.push(step);
      };
      dispatch({
        ...action,
        onDone: (answer: unknown) => {
          action.onDone?.(answer);
          if (isGone.current) onMissed?.(answer);
          else onTop(() => onDone?.(answer));
        },
        onRefused: (error: ServerError) =>
          onRefused && !isGone.current ? onTop(() => onRefused(error)) : showError(error),
        onEnd: () => {
          setRunning(running.current.filter((one) => one !== about));
          if (form) dispatch(markSending(form, false));
        },
      } satisfies AppAction & Then);
    },
    [dispatch, navigation],
  );
  return [send, shown];
};

/**
 * Sends a screen's writes, one at a time: `const [send, isSending] = useWrite()`. Taps meanwhile
 * are ignored, and an answer to what others have sent is theirs.
 */
export const useWrite = (): [send: Send, isSending: boolean] => {
  const [send, running] = useWrites();
  return [useCallback<Send>((...write) => send('', ...write), [send]), running.length > 0];
};
