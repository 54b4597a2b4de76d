import { copyFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';

const START = '    loadReactNative(this)';

/** Adds SendOnce.java to the Android project. */
const withSendOnce: ConfigPlugin = (config) =>
  withMainApplication(config, ({ modResults, modRequest, ...rest }) => {
    const { path, contents } = modResults;
    if (!contents.includes(START)) throw new Error('SendOnce.java has no place in MainApplication');
    copyFileSync(
      join(modRequest.projectRoot, 'config/SendOnce.java'),
      join(dirname(path), 'SendOnce.java'),
    );
    const changed = contents.replace(START, `    SendOnce.install()\n${START}`);
    return { ...rest, modRequest, modResults: { ...modResults, contents: changed } };
  });

export default withSendOnce;
