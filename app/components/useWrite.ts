import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useSentForm } from '@/components/FormFrame';
import { showNoConnection } from '@/components/messages/showNoConnection';
import { ShowToastMessage } from '@/components/messages/toast';
import { type AppAction, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import type { ServerError } from '@/network/apiClient';
import { isBeingSent, markSending } from '@/state/drafts';
import { useDispatch } from '@/state/hooks';
import type { Then } from '@/state/requests';

const showDescription = ({ error, error_description }: ServerError) =>
  ShowToastMessage(error_description || error || undefined);

type Send = (
  /**
   * Its `form` names the draft that is locked until the answer arrives and discarded on success. Its
   * own `onDone` runs in any case, even if the screen was closed. `afterwards` is an action that corrects
   * lists after the next step, because their next answer may take long. Offline it isn't sent, unless it
   * `worksOffline`.
   */
  action: AppAction,
  /** The next step on this screen. Waits while another screen covers it; skipped if it was closed. */
  // biome-ignore lint/suspicious/noExplicitAny: answers are as the server sends them
  onDone?: (answer: any) => void,
  /** By default, and if the screen was closed, the error is shown as a toast. */
  onRefused?: (error: ServerError) => void,
  /** Replaces `onDone` if the screen was closed: a text for a toast, or a function. */
  // biome-ignore lint/suspicious/noExplicitAny: answers are as the server sends them
  onMissed?: string | ((answer: any) => void),
) => void;

/**
 * Returns a function that runs a step on this screen: now if the screen is on top, otherwise when it
 * is again. If the screen is closed instead, `miss` runs.
 */
const useStepsOnTop = () => {
  const navigation = useNavigation();
  const isGone = useRef(false);
  const waiting = useRef<{ step: () => void; miss: () => void }[]>([]);

  useEffect(() => {
    isGone.current = false;
    const stop = navigation.addListener('focus', () => {
      // A step may cover the screen again. Then the next steps wait.
      do waiting.current.shift()?.step();
      while (waiting.current.length && navigation.isFocused());
    });
    return () => {
      isGone.current = true;
      stop();
      for (const { miss } of waiting.current.splice(0)) miss();
    };
  }, [navigation]);

  return useCallback(
    (step: () => void, miss: () => void) => {
      if (isGone.current) miss();
      else if (navigation.isFocused()) step();
      else waiting.current.push({ step, miss });
    },
    [navigation],
  );
};

/**
 * Sends writes of a screen. For each subject, such as a request in a list, only one runs at a time.
 * Also returns the subjects with a running write.
 */
export const useWrites = (): [
  send: (about: string, ...write: Parameters<Send>) => void,
  running: readonly string[],
] => {
  const dispatch = useDispatch();
  const registerSent = useSentForm();
  const onTop = useStepsOnTop();
  const [shown, setShown] = useState<readonly string[]>([]);
  const running = useRef(shown);

  const send = useCallback(
    (about: string, ...[action, onDone, onRefused, onMissed]: Parameters<Send>) => {
      if (running.current.includes(about)) return;
      const { form, worksOffline } = action;
      const state = getStore().getState();
      if (form && isBeingSent(state, form)) {
        // By another screen. If its answer was lost, this shows the choices.
        registerSent(form);
        if (!state.draftState.doubts[form]) ShowToastMessage(getText('isBeingSent'));
        return;
      }
      if (!worksOffline && !state.connectivityReducer.isConnected) {
        return showNoConnection();
      }
      const setRunning = (all: readonly string[]) => {
        running.current = all;
        setShown(all);
      };
      setRunning([...running.current, about]);
      if (form) {
        registerSent(form);
        dispatch(markSending(form, true));
      }
      dispatch({
        ...action,
        doneText: typeof onMissed === 'string' ? onMissed : action.doneText,
        onDone: (answer: unknown) => {
          action.onDone?.(answer);
          const thenCorrect = (step: () => void) => () => {
            step();
            if (action.afterwards) dispatch(action.afterwards);
          };
          onTop(
            thenCorrect(() => onDone?.(answer)),
            thenCorrect(() =>
              typeof onMissed === 'string' ? ShowToastMessage(onMissed) : onMissed?.(answer),
            ),
          );
        },
        onRefused: (error: ServerError) => {
          const miss = () => showDescription(error);
          if (onRefused) onTop(() => onRefused(error), miss);
          else miss();
        },
        onEnd: () => {
          setRunning(running.current.filter((one) => one !== about));
          if (form) dispatch(markSending(form, false));
        },
      } satisfies AppAction & Then);
    },
    [dispatch, onTop, registerSent],
  );
  return [send, shown];
};

/**
 * Sends a screen's writes, one at a time: `const [send, isSending] = useWrite()`. Taps while
 * one is running are ignored.
 */
export const useWrite = (): [send: Send, isSending: boolean] => {
  const [send, running] = useWrites();
  return [useCallback<Send>((...write) => send('', ...write), [send]), running.length > 0];
};
