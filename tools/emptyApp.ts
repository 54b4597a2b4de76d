import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdirSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';

/** The baseline: an app of the same framework that shows one word. */
const SOURCE = `import { registerRootComponent } from 'expo';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Text } from 'react-native';
const Stack = createNativeStackNavigator();
const Home = () => <Text testID="ready">Ready</Text>;
registerRootComponent(() => (
  <NavigationContainer><Stack.Navigator><Stack.Screen name="Home" component={Home} /></Stack.Navigator></NavigationContainer>
));`;

/** Returns the folder of its browser edition. */
export const buildEmptyApp = () => {
  const folder = resolve('dist/empty');
  const built = `${folder}/web`;
  if (existsSync(built)) return built;
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const file of ['babel.config.js', 'public'])
    cpSync(file, `${folder}/${file}`, { recursive: true });
  symlinkSync(resolve('node_modules'), `${folder}/node_modules`);
  writeFileSync(`${folder}/package.json`, '{"name":"empty","main":"index.js"}');
  writeFileSync(
    `${folder}/app.json`,
    '{"expo":{"name":"Empty","slug":"empty","web":{"output":"single"}}}',
  );
  writeFileSync(`${folder}/index.js`, SOURCE);
  execFileSync('npx', ['expo', 'export', '-p', 'web', '--output-dir', 'web'], {
    cwd: folder,
    stdio: 'ignore',
    env: { ...process.env, EXPO_OFFLINE: '1' },
  });
  return built;
};
