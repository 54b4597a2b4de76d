import { call } from 'redux-saga/effects';
import { NAVIGATION, navigate } from '@/core/navigation';
import type { AppAction } from '@/core/store';
import { requestAction } from '@/network/request';
import { callServer, isSessionOver } from '@/network/restService';
import { appVersion, deviceOS } from '@/platform/device';
import { takeNewest } from '@/state/requests';

export const fetchForceUpgradeAction = () =>
  requestAction('FORCE_UPGRADE_API', {
    data: { version: appVersion, deviceOS: deviceOS === 'android' ? 'Android' : 'IOS' },
  });

/** What the server says of this version of the app; without a link there is nothing to upgrade to. */
interface Verdict {
  forceUpgradeFlag?: boolean;
  url?: string;
}

function* checkVersion(action: AppAction): Generator {
  try {
    const { url, forceUpgradeFlag } = ((yield call(callServer, action)) ?? {}) as Verdict;
    if (url) navigate(NAVIGATION.FORCE_UPGRADE, { isForceUpgrade: Boolean(forceUpgradeFlag), url });
  } catch (error) {
    // Coming back from the app store ends the session, and the prompt must outlast it. After any
    // other failure the next return to the app asks again.
    if (isSessionOver(error)) yield* checkVersion(action);
  }
}

export function* forceUpgradeSaga(): Generator {
  yield* takeNewest('FORCE_UPGRADE_API', checkVersion);
}
