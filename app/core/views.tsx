import { type ComponentType, useEffect, useReducer, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { loadSharedCode } from '@/platform/sharedCode';
import { colors } from './theme';

// biome-ignore lint/suspicious/noExplicitAny: each view has props of its own
type Views = Record<string, ComponentType<any>>;

/** Thrown if the code of a view could not be loaded. Its data are fine. */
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
 * Makes lazily loaded components of a module's exports. In the browser each module is a separate
 * file.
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
    // Retry mounts the view again, and that loads the code again.
    if (isMissing) throw new ViewMissing(name);
    const View = views?.[name];
    return View ? <View {...props} /> : <Waiting />;
  });
};

/** For views that the first screen needs: part of the main bundle, run when first shown. */
export const firstViews = <Given extends Views>(load: () => Given) =>
  createViews<Given>((name) => (props) => {
    const View = load()[name];
    return <View {...props} />;
  });

/** Loads all remaining views, one file after the other, so that the app also works offline. */
export const fetchAllViews = async () => {
  for (const fetch of fetchers) await fetch();
};
