import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { AppState as Phone, StatusBar } from 'react-native';
import { recordPageVisits } from '@/core/analytics';
import { isAndroid } from '@/core/constants/shared';
import { getFeatures, tellFeatures, tidyFiles } from '@/core/feature';
import {
  getCurrentRouteName,
  getCurrentRouteParams,
  navigateBack,
  navigationRef,
} from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { getDays } from '@/core/utils/dates';
import { fetchAllViews } from '@/core/views';
import { onHardwareBack } from '@/platform/hardwareBack';
import { onReachability } from '@/platform/reachability';
import { whenLoaded } from '@/platform/whenLoaded';
import { setNetworkStatus } from '@/state/connectivity';
import { useAppState } from '@/state/hooks';
import { renewScreens } from '@/state/refreshes';
import { onHalfHour } from './onHalfHour';
import { DashboardStack, NormalLoginStack } from './stacks';
import { TapShield } from './TapShield';

/** Features may read more from the phone's storage first. */
const start = async () => {
  for (const { atStart } of getFeatures()) {
    for (const action of (await atStart?.()) ?? []) getStore().dispatch(action);
  }
};

const usePageVisits = () => {
  const last = useRef<string>(undefined);
  const follow = () => {
    const name = getCurrentRouteName();
    // The first screen isn't recorded as a visit.
    if (name && last.current && name !== last.current) {
      recordPageVisits(name, getCurrentRouteParams(), getLoggedInEmpId());
    }
    last.current = name;
  };
  // Signing in or out creates a new navigation container. Its first screen is a visit.
  return { onReady: follow, onStateChange: follow };
};

const MINUTE = 60_000;

const useAppEvents = () => {
  useEffect(() => {
    start();
    let renewed = { at: 0, days: '' };
    const renew = (moment: 'atReturn' | 'whileOpen') => {
      renewed = { at: Date.now(), days: getDays() };
      tellFeatures(moment);
      getStore().dispatch(renewScreens());
    };
    let last = Phone.currentState;
    const phone = Phone.addEventListener('change', (now) => {
      if (now === 'active' && last !== 'active') renew('atReturn');
      last = now;
    });
    const stopWatching = onHalfHour((isNextDay) => {
      // Timers that were due while the phone slept fire right after the return.
      const isNew = Math.abs(Date.now() - renewed.at) < MINUTE && getDays() === renewed.days;
      // Store phones may lie open on the counter all day.
      if (last !== 'background' && !isNew) renew('whileOpen');
      // Some phones run the app for weeks.
      if (isNextDay) tidyFiles();
    });
    let wasConnected: boolean | undefined;
    const stopListening = onReachability((isConnected) => {
      if (isConnected === wasConnected) return;
      const wasOffline = wasConnected === false;
      wasConnected = isConnected;
      getStore().dispatch(setNetworkStatus(isConnected));
      if (!isConnected) return;
      if (wasOffline) tellFeatures('whenOnline');
      // Views that fail to load now are loaded when they are opened.
      whenLoaded(() => fetchAllViews().catch(() => {}));
    });
    return () => {
      phone.remove();
      stopWatching();
      stopListening();
    };
  }, []);
};

/**
 * Tells the features who is signed in, and again when the token is renewed: rights may have changed.
 * Not after every renewal, because what they ask for then may be refused as expired and renew the
 * token once more, without end.
 */
const useSignedIn = () => {
  const loginUserData = useAppState(({ signUpState }) => signUpState.loginUserData);
  const loggedInEmpId = useAppState(({ signUpState }) => signUpState.loggedInEmpId);
  const isSignedIn = !isEmpty(loginUserData);
  const last = useRef<{ employeeId: string | null; at: number }>({ employeeId: null, at: 0 });

  useEffect(() => {
    const employeeId = isSignedIn ? loggedInEmpId : null;
    const isKnown = employeeId === last.current.employeeId;
    if (isKnown && Math.abs(Date.now() - last.current.at) < MINUTE) return;
    last.current = { employeeId, at: Date.now() };
    if (employeeId) tellFeatures('whenSignedIn', employeeId);
  }, [loginUserData, loggedInEmpId]);

  return isSignedIn;
};

export const AppNavigator = () => {
  const isSignedIn = useSignedIn();
  useAppEvents();

  // The latest handler is asked first. Screens register theirs later, but each new navigation
  // container registers one, too, which would leave screens that can't be left.
  useEffect(
    () =>
      onHardwareBack(() => {
        const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
        if (canGoBack) navigateBack();
        return canGoBack;
      }),
    [isSignedIn],
  );

  return (
    <>
      <StatusBar
        animated
        barStyle="dark-content"
        backgroundColor={isAndroid ? colors.whiteColor : undefined}
      />
      <NavigationContainer
        // Without a key, a route that exists in both stacks would stay open, with nothing beneath
        // it.
        key={String(isSignedIn)}
        ref={navigationRef}
        // Navigating to an unknown screen, or back from the first one, does nothing.
        onUnhandledAction={() => {}}
        {...usePageVisits()}
      >
        <TapShield>{isSignedIn ? <DashboardStack /> : <NormalLoginStack />}</TapShield>
      </NavigationContainer>
    </>
  );
};
