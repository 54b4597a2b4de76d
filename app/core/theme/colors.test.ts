// Checks the theme colours per brand: each row loads the colours module afresh after mocking its
// build values, so no other brand's copy is reused.
test.each([
  ['TIRVANE', '#EE8B2B', '#ee8b2b'],
  ['Brontal', '#006491', '#0877AD'],
  ['FELTRA', '#006491', '#0877AD'],
  ['BRONTAL_SL', '#006491', '#0877AD'],
])('a %s build has its own theme colours', (BRAND, themeColor, checkboxSelected) => {
  jest.isolateModules(() => {
    jest.doMock('@/platform/buildValues', () => ({ buildValues: { BRAND } }));
    const { colors } = require('./colors');
    expect(colors).toMatchObject({ themeColor, checkboxSelected, white: '#FFFFFF' });
  });
});
