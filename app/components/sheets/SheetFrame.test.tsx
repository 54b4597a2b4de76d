import { openScreen } from '@/components/openScreen';
import { getCurrentRouteName } from '@/core/navigation';
import { ScreenContainerHOC } from './ScreenContainerHOC';
import { ScrollScreenContainerHOC } from './ScrollScreenContainerHOC';

const ended = { type: 'FILTERS_CLEARED' };
const endedByScrollSheet = { type: 'DRAFT_CLEARED' };
const features = [
  { whenSheetCloses: () => [ended], whenScrollSheetCloses: () => [endedByScrollSheet] },
];
const own = jest.fn();
beforeEach(() => own.mockReset());

const kinds = {
  fixed: <ScreenContainerHOC onClosePress={own} />,
  controlled: <ScreenContainerHOC onClosePress={own} isControlledNavigation />,
  plain: <ScreenContainerHOC />,
  scrolling: <ScrollScreenContainerHOC onClosePress={own} />,
  'back-handled': <ScrollScreenContainerHOC onClosePress={own} isBackHandled />,
};

test.each<[keyof typeof kinds, boolean, string, number]>([
  ['fixed', true, 'Home2', 0],
  ['controlled', true, 'Screen', 1],
  ['scrolling', true, 'Home2', 0],
  ['back-handled', true, 'Below', 1],
  ['fixed', false, 'Screen', 1],
  ['plain', false, 'Login', 0],
  ['scrolling', false, 'Login', 0],
  ['back-handled', false, 'Login', 1],
])('Close of a %s sheet, signed in: %s, leads to %s', async (kind, isSignedIn, route, runs) => {
  const { press, actions } = await openScreen(() => kinds[kind], { isSignedIn, features });
  await press('hocCloseButtonTestId');
  expect(getCurrentRouteName()).toBe(route);
  expect(own).toHaveBeenCalledTimes(runs);
  expect(actions).toEqual(
    kind === 'scrolling' || kind === 'back-handled' ? [ended, endedByScrollSheet] : [ended],
  );
});

test('a scrolling sheet whose own close fails still closes', async () => {
  own.mockImplementation(() => {
    throw new Error('no');
  });
  const { press } = await openScreen(() => kinds['back-handled']);
  await press('hocCloseButtonTestId');
  expect(getCurrentRouteName()).toBe('Home2');
});

test('going back on the first screen does nothing', async () => {
  const { back } = await openScreen(() => null);
  await back(4);
  expect(getCurrentRouteName()).toBe('Home2');
});
