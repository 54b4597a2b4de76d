const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { buildValues } = getConfig(__dirname).exp.extra;
const SERVERS = ['API_URL_AUTH', 'API_URL_ADAPTER', 'API_URL_ANNOUNCEMENT'];

if (process.env.NODE_ENV === 'development') {
  console.log(`The app uses the servers ${SERVERS.map((name) => buildValues[name]).join(', ')}`);
}

config.resolver.assetExts.push('woff2');

/** Without this, the package's two entries lead to two builds of the same code. */
const SAGA = require.resolve('@redux-saga/core').replace(/\.cjs\.js$/, '.esm.js');
/** In the browser the package for charts also brings readers for SVG files. The app has none. */
const isSvgReader = ({ originModulePath }, name) =>
  originModulePath.includes('ReactNativeSVG.web') && ['./xml', './deprecated'].includes(name);

config.resolver.resolveRequest = (context, name, platform) => {
  if (name === '@redux-saga/core') return { type: 'sourceFile', filePath: SAGA };
  if (isSvgReader(context, name)) return { type: 'empty' };
  return context.resolveRequest(context, name, platform);
};

const requireServers = () => {
  const missing = SERVERS.filter((name) => !process.env[name]);
  if (missing.length)
    throw new Error(`A release needs the addresses of its servers. Set ${missing.join(', ')}.`);
};

/** Where each platform's project has its Firebase file, and what names the file to put there. */
const FIREBASE = {
  android: ['android/app/google-services.json', 'GOOGLE_SERVICES_ANDROID'],
  ios: ['ios/Tavir/GoogleService-Info.plist', 'GOOGLE_SERVICES_IOS'],
};

const refuseExample = (platform) => {
  const [file, name] = FIREBASE[platform];
  const path = join(__dirname, file);
  if (existsSync(path) && readFileSync(path, 'utf8').includes('tavir-example'))
    throw new Error(
      `A release needs a Firebase file of its own. Set ${name}, then run "npx expo prebuild --clean".`,
    );
};

config.transformer.getTransformOptions = async (_files, { dev, platform }) => {
  // The browser's edition gets its values from its page.
  if (!dev && platform !== 'web') {
    requireServers();
    // `expo export` only tries whether the code compiles.
    if (!process.argv.includes('export')) refuseExample(platform);
  }
  // A module runs when something of it is first used: the start pays for what it shows.
  return { transform: { experimentalImportSupport: false, inlineRequires: true } };
};

config.transformer.minifierPath = require.resolve('./tools/minify.cjs');

// Modules are kept with the values of the build that made them, whatever folder it ran in.
const isPublic = ([name]) => name.startsWith('EXPO_PUBLIC_');
config.cacheVersion = JSON.stringify([
  Object.entries(process.env).filter(isPublic).sort(),
  buildValues,
]);

module.exports = config;
