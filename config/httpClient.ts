import { copyFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';

const START = '    loadReactNative(this)';

/** Adds HttpClient.java to the Android project. */
const withHttpClient: ConfigPlugin = (config) =>
  withMainApplication(config, ({ modResults, modRequest, ...rest }) => {
    const { path, contents } = modResults;
    if (!contents.includes(START))
      throw new Error('HttpClient.java has no place in MainApplication');
    copyFileSync(
      join(modRequest.projectRoot, 'config/HttpClient.java'),
      join(dirname(path), 'HttpClient.java'),
    );
    const changed = contents.replace(START, `    HttpClient.install()\n${START}`);
    return { ...rest, modRequest, modResults: { ...modResults, contents: changed } };
  });

export default withHttpClient;
