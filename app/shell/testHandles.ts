import { getFeatures } from '@/core/feature';
import { navigate, type RouteName } from '@/core/navigation';
import { getStore } from '@/core/store';
import { events } from '@/platform/analytics.web';
import { deliver } from '@/platform/push.web';

/** Hooks for tests. Only the stand-in server's edition of the page has them. */
Object.assign(globalThis, {
  tavir: {
    navigate: (route: RouteName, params?: object | string) => navigate(route, params as never),
    dispatch: (action: { type: string }) => getStore().dispatch(action),
    getState: () => getStore().getState(),
    push: deliver,
    events,
    /** The routes that signed-in people have. */
    routes: () => getFeatures().flatMap(({ screens }) => Object.keys(screens ?? {})),
  },
});
