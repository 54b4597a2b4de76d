/** The app as phones run it: x.ts, not its browser twin x.web.ts. */
const forPlatform = (platform) => ({
  preset: `jest-expo/${platform}`,
  displayName: platform,
  rootDir: require('node:path').dirname(__dirname),
  roots: ['<rootDir>/phones'],
  testEnvironment: './phones/environment.js',
  setupFiles: ['./phones/setup.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/app/$1' },
  transform: {
    '\\.[jt]sx?$': ['./phones/transform.js', { platform }],
  },
  // Others come as modules that Jest can't read.
  transformIgnorePatterns: ['node_modules/(@babel|jest|react-test-renderer|react/|scheduler)'],
});

module.exports = { projects: [forPlatform('android'), forPlatform('ios')] };
