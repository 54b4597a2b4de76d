import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackNavigatorProps,
} from '@react-navigation/native-stack';
import { type ComponentProps, useEffect, useState } from 'react';
import { getFeatures, type Screen, type Screens } from '@/core/feature';
import { NAVIGATION, type RouteName } from '@/core/navigation';
import { isEmpty } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import { ScreenFrame } from './ScreenFrame';

const Stack = createNativeStackNavigator();

const SHEET = 'containedTransparentModal';

const OPTIONS: Record<NonNullable<Screen['as']>, NativeStackNavigationOptions> = {
  page: {},
  fixed: { gestureEnabled: false },
  sheet: {
    presentation: SHEET,
    animation: 'none',
    // `ScreenFrame` dims what lies beneath.
    contentStyle: { backgroundColor: 'transparent' },
  },
};

const forAllScreens: Pick<NativeStackNavigatorProps, 'screenOptions' | 'screenLayout'> = {
  screenOptions: { headerShown: false },
  screenLayout: ({ children, options }) => (
    <ScreenFrame isSheet={options.presentation === SHEET}>{children}</ScreenFrame>
  ),
};

type Place = Parameters<
  Extract<ComponentProps<typeof Stack.Screen>['options'], (place: never) => unknown>
>[0];

/**
 * iPhones would show a page above a sheet as a card that can be pulled down and hides the toasts.
 */
const above = (screens: Screens, { navigation, route }: Place): NativeStackNavigationOptions => {
  const open = navigation.getState().routes;
  const below = open.slice(
    0,
    open.findIndex(({ key }) => key === route.key),
  );
  const isSheetBelow = below.some(({ name }) => screens[name as RouteName]?.as === 'sheet');
  return isSheetBelow ? { presentation: 'containedModal' } : {};
};

const routes = (screens: Screens) =>
  (Object.entries(screens) as [string, Screen][]).map(
    ([name, { component, as = 'page', initialParams }]) => (
      <Stack.Screen
        key={name}
        name={name}
        component={component}
        initialParams={initialParams}
        options={
          as === 'sheet' ? OPTIONS.sheet : (place) => ({ ...OPTIONS[as], ...above(screens, place) })
        }
      />
    ),
  );

const all = (pick: 'screens' | 'signInScreens'): Screens =>
  Object.assign({}, ...getFeatures().map((feature) => feature[pick]));

export const DashboardStack = () => (
  <Stack.Navigator initialRouteName={NAVIGATION.HOME2} {...forAllScreens}>
    {routes(all('screens'))}
  </Stack.Navigator>
);

/** Opens on the login, and on the sign-up for a phone that nobody has signed up on yet. */
export const NormalLoginStack = () => {
  const isNewDevice = useAppState(
    ({ signUpState }) => signUpState.isDisplayFirstSignUp && !isEmpty(signUpState.deviceStatus),
  );
  const [first, setFirst] = useState<string>(NAVIGATION.LOGIN);
  useEffect(() => {
    if (isNewDevice) setFirst(NAVIGATION.SIGNUP);
  }, [isNewDevice]);
  return (
    <Stack.Navigator key={first} initialRouteName={first} {...forAllScreens}>
      {routes(all('signInScreens'))}
    </Stack.Navigator>
  );
};
