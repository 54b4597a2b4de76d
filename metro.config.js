const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

config.resolver.assetExts.push('woff2');

// A module runs when something of it is first used: the start pays for what it shows.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

config.transformer.minifierPath = require.resolve('./tools/minify.cjs');

// Modules are kept with the values of the build that made them, whatever folder it ran in.
config.cacheVersion = `handles ${process.env.EXPO_PUBLIC_TEST_HANDLES}`;

module.exports = config;
