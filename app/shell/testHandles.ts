import { getFeatures } from '@/core/feature';
import { navigate, type RouteName } from '@/core/navigation';
import { getStore } from '@/core/store';
import { events } from '@/platform/analytics.web';
import { deliver } from '@/platform/push.web';

/** Lets tests reach into the page. Only the edition that the stand-in server serves has them. */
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
