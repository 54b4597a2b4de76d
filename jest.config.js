module.exports = {
  preset: 'jest-expo/web',
  roots: ['<rootDir>/app'],
  setupFiles: ['./jest.setup.js'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/app/$1' },
};
