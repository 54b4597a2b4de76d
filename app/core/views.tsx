import { type ComponentType, useEffect, useReducer, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { colors } from './theme';

// biome-ignore lint/suspicious/noExplicitAny: each view has props of its own
type Views = Record<string, ComponentType<any>>;

/** A view whose code did not come: nothing is wrong with what it would show. */
export class ViewMissing extends Error {}

const SLOW_MS = 300;

const fetchers: (() => Promise<void> | undefined)[] = [];

const Waiting = () => {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setSlow, SLOW_MS, true);
    return () => clearTimeout(timer);
  }, []);
  return isSlow ? <ActivityIndicator style={{ flex: 1 }} color={colors.themeColor} /> : null;
};

/**
 * The screens and widgets that a module exports, as components that can be named before their code
 * is there. What `import()` names is a file of its own in the browser.
 */
export const lazyViews = <Given extends Views>(load: () => Promise<Given> | Given): Given => {
  let views: Given | undefined;
  const fetch = () => {
    if (views) return;
    const given = load();
    if (given instanceof Promise) {
      return given.then((fetched) => {
        views = fetched;
      });
    }
    views = given;
  };
  fetchers.push(fetch);

  const createView = (name: string) => (props: object) => {
    const [coming] = useState(fetch);
    const [isMissing, setMissing] = useState(false);
    const [, redraw] = useReducer((count: number) => count + 1, 0);
    useEffect(() => {
      coming?.then(redraw, () => setMissing(true));
    }, [coming]);
    // The guard's Retry mounts the view anew, which fetches again.
    if (isMissing) throw new ViewMissing(name);
    const View = views?.[name];
    return View ? <View {...props} /> : <Waiting />;
  };
  return new Proxy({} as Given, { get: (_, name) => createView(String(name)) });
};

/** Fetches what is still missing, one file after the other: from then on all works offline. */
export const fetchAllViews = async () => {
  for (const fetch of fetchers) await fetch();
};
