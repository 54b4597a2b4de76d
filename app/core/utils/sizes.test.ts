const mockWindow = { width: 400, height: 800, fontScale: 1 };
jest.mock('@/platform/window', () => ({ getWindow: () => mockWindow }));

const load = (isAndroid: boolean): typeof import('./sizes') => {
  jest.resetModules();
  jest.doMock('@/core/constants/shared', () => ({ isAndroid }));
  return require('./sizes');
};

test('font sizes are reduced on Android', () => {
  expect(load(false).fontScaling(16)).toBe(16);
  expect(load(true).fontScaling(16)).toBe(14);
});

test('sizes in percent of the window', () => {
  const { hp, wp } = load(false);
  expect([hp('5%'), hp(5), hp(), wp('25%'), wp('')]).toEqual([40, 40, 400, 100, 200]);
});
