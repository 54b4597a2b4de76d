const { transformSync: strip } = require('@babel/core');
const { transformSync } = require('esbuild');

/** React Native's own files have types that only Babel can take out. */
const takeTypesOut = (code, filename) =>
  strip(code, {
    filename,
    babelrc: false,
    configFile: false,
    plugins: [
      ['babel-plugin-syntax-hermes-parser', { parseLangTypes: 'flow', reactRuntimeTarget: '19' }],
      'babel-plugin-transform-flow-enums',
      '@babel/plugin-transform-flow-strip-types',
    ],
  }).code;

/** Some 2500 files: the app's own way of building them would take minutes when they are new. */
module.exports = {
  process: (code, file, { transformerConfig: { platform } }) =>
    transformSync(/^\s*\* @flow/m.test(code) ? takeTypesOut(code, file) : code, {
      loader: /\.tsx?$/.exec(file)?.[0].slice(1) ?? 'jsx',
      format: 'cjs',
      target: 'node20',
      jsx: 'automatic',
      supported: { 'dynamic-import': false },
      define: { 'process.env.EXPO_OS': JSON.stringify(platform) },
      sourcemap: 'external',
      sourcefile: file,
      tsconfigRaw: { compilerOptions: { useDefineForClassFields: false } },
    }),
};
