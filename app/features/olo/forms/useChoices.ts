import { useEffect } from 'react';
import type { AppAction, AppState } from '@/core/store';
import { type Requested, useRequest } from '@/state/useRequest';

type Field = 'channelList' | 'reasonList' | 'durationList';

const PAUSE = 5000;

/** A list that a form can't do without: it is asked for until it is there. */
export const useChoices = <Name extends Field>(
  field: Name,
  ask: '' | (() => AppAction),
  about: readonly unknown[] = [],
): Requested<AppState['stopOloState'][Name]> => {
  const request = useRequest('stopOloState', field, ask, about);
  const { isLoading, data, refresh } = request;
  const isMissing = !isLoading && data.length === 0;
  useEffect(() => {
    if (!isMissing) return;
    const timer = setInterval(refresh, PAUSE);
    return () => clearInterval(timer);
  }, [isMissing, refresh]);
  return request;
};
