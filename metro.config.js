const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

config.resolver.assetExts.push('woff2');

/** Without this, the package's two entries lead to two builds of the same code. */
const SAGA = require.resolve('@redux-saga/core').replace(/\.cjs\.js$/, '.esm.js');
config.resolver.resolveRequest = (context, name, platform) =>
  name === '@redux-saga/core'
    ? { type: 'sourceFile', filePath: SAGA }
    : context.resolveRequest(context, name, platform);

/** The browser's edition gets them from its page. */
const requireServers = () => {
  const missing = ['API_URL_AUTH', 'API_URL_ADAPTER', 'API_URL_ANNOUNCEMENT'].filter(
    (name) => !process.env[name],
  );
  if (missing.length)
    throw new Error(`A release needs the addresses of its servers. Set ${missing.join(', ')}.`);
};

config.transformer.getTransformOptions = async (_files, { dev, platform }) => {
  if (!dev && platform !== 'web') requireServers();
  // A module runs when something of it is first used: the start pays for what it shows.
  return { transform: { experimentalImportSupport: false, inlineRequires: true } };
};

config.transformer.minifierPath = require.resolve('./tools/minify.cjs');

// Modules are kept with the values of the build that made them, whatever folder it ran in.
config.cacheVersion = `handles ${process.env.EXPO_PUBLIC_TEST_HANDLES}`;

module.exports = config;
