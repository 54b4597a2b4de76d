import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, type ComponentType, type ReactNode } from 'react';
import { AppRegistry } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { type Feature, provideFeatures } from '@/core/feature';
import { NAVIGATION, navigateBack, navigationRef, type RouteName } from '@/core/navigation';
import { type AppAction, type AppState, type AppStore, provideStore } from '@/core/store';
import { drafts } from '@/state/drafts';

/** A minimal navigator that renders only the top screen. */
const Top = ({ children }: { children: ReactNode }) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return (
    <NavigationContent>{descriptors[state.routes[state.index].key].render()}</NavigationContent>
  );
};
const Stack = createNavigatorFactory(Top)();

interface Options {
  state?: object;
  /** A real store. By default the state never changes, except for drafts. */
  store?: AppStore;
  isSignedIn?: boolean;
  features?: Feature[];
  params?: object;
  /** Further routes that the screen can navigate to. */
  routes?: RouteName[];
}

/**
 * For tests: opens a screen with a given state. The actions that it dispatches are collected in
 * `actions`.
 */
export const openScreen = async (
  Screen: ComponentType,
  { state, store: given, isSignedIn = true, features = [], params, routes = [] }: Options = {},
) => {
  const actions: AppAction[] = [];
  provideFeatures(features);
  const store =
    given ??
    (createStore(
      (held: Partial<AppState> = {}, action: AppAction) => {
        if (!action.type.startsWith('@@')) actions.push(action);
        return { ...held, draftState: drafts.reducer(held.draftState, action) };
      },
      {
        connectivityReducer: { isConnected: true },
        refreshState: { refreshes: 0, returns: 0 },
        signUpState: { loginUserData: isSignedIn ? { access_token: 'token' } : {} },
        ...state,
      } as Partial<AppState>,
    ) as unknown as AppStore);
  provideStore(() => store);

  const first = isSignedIn ? NAVIGATION.HOME2 : NAVIGATION.LOGIN;
  const opened = [{ name: first }, { name: 'Below' }, { name: 'Screen', params }];
  const page = document.body.appendChild(document.createElement('div'));
  AppRegistry.registerComponent('test', () => () => (
    <Provider store={store}>
      <NavigationContainer
        ref={navigationRef}
        initialState={{ routes: opened }}
        onUnhandledAction={() => {}}
      >
        <Stack.Navigator>
          {[first, 'Below', ...routes].map((name) => (
            <Stack.Screen key={name} name={name} component={Nothing} />
          ))}
          <Stack.Screen name="Screen" component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  ));
  await act(async () => AppRegistry.runApplication('test', { rootTag: page }));

  const find = (text: string) =>
    [...page.querySelectorAll<HTMLElement>('[data-testid], [role]')].find(
      (element) => element.dataset.testid === text || element.textContent === text,
    );
  return {
    actions,
    find,
    text: () => page.textContent ?? '',
    press: (text: string) => act(async () => find(text)?.click()),
    back: (steps = 1) =>
      act(async () => {
        for (let step = 0; step < steps; step++) navigateBack();
      }),
    type: (testID: string, text: string) =>
      act(async () => {
        const input = find(testID) as HTMLInputElement;
        // React ignores a value that is set directly, so the native setter is used.
        Object.getOwnPropertyDescriptor(Object.getPrototypeOf(input), 'value')?.set?.call(
          input,
          text,
        );
        input.dispatchEvent(new Event('input', { bubbles: true }));
      }),
  };
};

const Nothing = () => null;
