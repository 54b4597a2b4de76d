module.exports = {
  preset: 'jest-expo/web',
  roots: ['<rootDir>/app'],
  setupFiles: ['./jest.setup.js'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/app/$1',
    '^react-native-web/dist/index$': '<rootDir>/node_modules/react-native-web/dist/index.js',
  },
};
