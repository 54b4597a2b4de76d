import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ShowToastMessage } from '@/components/messages/toast';
import type { AppAction } from '@/core/store';
import type { ServerError } from '@/network/apiClient';
import { useDispatch } from '@/state/hooks';
import type { Then } from '@/state/requests';

const showError = ({ error, error_description }: ServerError) =>
  ShowToastMessage(error_description || error || undefined);

/** What a screen sends, and the steps that follow. */
type Send = (
  /** With an `onDone` of its own for what an answer means wherever people are by then. */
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
 * Sends a screen's writes, one at a time: `const [send, isSending] = useWrite()`. Taps meanwhile
 * are ignored, and an answer to what others have sent is theirs.
 */
export const useWrite = (): [send: Send, isSending: boolean] => {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const [isSending, setSending] = useState(false);
  const isRunning = useRef(false);
  const isGone = useRef(false);
  const waiting = useRef<() => void>(undefined);

  useEffect(() => {
    isGone.current = false;
    const stop = navigation.addListener('focus', () => {
      const step = waiting.current;
      waiting.current = undefined;
      step?.();
    });
    return () => {
      isGone.current = true;
      stop();
    };
  }, [navigation]);

  const send = useCallback<Send>(
    (action, onDone, onRefused, onMissed) => {
      if (isRunning.current) return;
      isRunning.current = true;
      setSending(true);
      const onTop = (step: () => void) => {
        if (navigation.isFocused()) step();
        else waiting.current = step;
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
          isRunning.current = false;
          setSending(false);
        },
      } satisfies AppAction & Then);
    },
    [dispatch, navigation],
  );
  return [send, isSending];
};
