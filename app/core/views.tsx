import { type ComponentType, useEffect, useReducer, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { loadSharedCode } from '@/platform/sharedCode';
import { colors } from './theme';

// biome-ignore lint/suspicious/noExplicitAny: each view has props of its own
type Views = Record<string, ComponentType<any>>;

/** A view whose code did not come: nothing is wrong with what it would show. */
export class ViewMissing extends Error {}

const SLOW_MS = 300;

const fetchers: (() => Promise<void>)[] = [];

const Waiting = () => {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setSlow, SLOW_MS, true);
    return () => clearTimeout(timer);
  }, []);
  return isSlow ? <ActivityIndicator style={{ flex: 1 }} color={colors.themeColor} /> : null;
};

const createViews = <Given extends Views>(create: (name: string) => ComponentType<object>) =>
  new Proxy({} as Given, { get: (_, name) => create(String(name)) });

/**
 * The screens and widgets that a module exports, as components that can be named before their code
 * is there: in the browser it is a file of its own.
 */
export const lazyViews = <Given extends Views>(load: () => Promise<Given>) => {
  let views: Given | undefined;
  const fetch = async () => {
    if (views) return;
    await loadSharedCode();
    views = await load();
  };
  fetchers.push(fetch);

  return createViews<Given>((name) => (props) => {
    const [coming] = useState(() => (views ? undefined : fetch()));
    const [isMissing, setMissing] = useState(false);
    const [, redraw] = useReducer((count: number) => count + 1, 0);
    useEffect(() => {
      coming?.then(redraw, () => setMissing(true));
    }, [coming]);
    // The guard's Retry mounts the view anew, which fetches again.
    if (isMissing) throw new ViewMissing(name);
    const View = views?.[name];
    return View ? <View {...props} /> : <Waiting />;
  });
};

/** The same for what must be there from the start; each module runs when it is first shown. */
export const firstViews = <Given extends Views>(load: () => Given) =>
  createViews<Given>((name) => (props) => {
    const View = load()[name];
    return <View {...props} />;
  });

/** Fetches what is still missing, one file after the other: from then on all works offline. */
export const fetchAllViews = async () => {
  for (const fetch of fetchers) await fetch();
};
