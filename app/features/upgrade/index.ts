/*
 * Registers the upgrade check as a feature, with its saga, its screen and an action for
 * `atReturn`. The screen is also listed in `signInScreens`, so it remains available when a forced
 * upgrade signs the user out.
 */
import { whiteListedCheckListRoutesForBackgroundUpdate } from '@/core/constants/shared';
import type { Feature, Screens } from '@/core/feature';
import { getCurrentRouteName } from '@/core/navigation';
import { lazyViews } from '@/core/views';
import { fetchForceUpgradeAction, forceUpgradeSaga } from './workflows';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    ForceUpgradeScreen: { isForceUpgrade: boolean; url: string };
  }
}

const views = lazyViews(() => import('./ForceUpgrade'));

const screens: Screens = {
  ForceUpgradeScreen: { component: views.ForceUpgrade, as: 'fixed' },
};

export const upgrade: Feature = {
  watchers: [forceUpgradeSaga],
  screens,
  signInScreens: screens,
  // While a listed route is on screen no check is requested, so the upgrade screen does not
  // interrupt it.
  atReturn: () =>
    whiteListedCheckListRoutesForBackgroundUpdate.includes(getCurrentRouteName() ?? '')
      ? []
      : [fetchForceUpgradeAction()],
};
