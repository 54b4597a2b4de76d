import { call } from 'redux-saga/effects';
import { NAVIGATION, navigate } from '@/core/navigation';
import type { AppAction } from '@/core/store';
import { requestAction } from '@/network/request';
import { callServer, isSessionOver } from '@/network/restService';
import { appVersion, deviceOS } from '@/platform/device';
import { takeNewest } from '@/state/takeNewest';

export const fetchForceUpgradeAction = () =>
  requestAction('FORCE_UPGRADE_API', {
    data: { version: appVersion, deviceOS: deviceOS === 'android' ? 'Android' : 'IOS' },
  });

/** The server's answer for this version. Without a link no upgrade is available. */
interface Verdict {
  forceUpgradeFlag?: boolean;
  url?: string;
}

function* checkVersion(action: AppAction): Generator {
  try {
    const { url, forceUpgradeFlag } = ((yield call(callServer, action)) ?? {}) as Verdict;
    if (url) navigate(NAVIGATION.FORCE_UPGRADE, { isForceUpgrade: Boolean(forceUpgradeFlag), url });
  } catch (error) {
    // Returning from the app store ends the session, so the check is repeated. After other failures
    // the next return to the app checks again.
    if (isSessionOver(error)) yield* checkVersion(action);
  }
}

export function* forceUpgradeSaga(): Generator {
  yield* takeNewest('FORCE_UPGRADE_API', checkVersion);
}
