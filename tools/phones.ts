// Proves that the phone app can be built: both bundles compile, and both native projects generate
// with what the app needs of the phone.
import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { globSync } from 'tinyglobby';
import { exportApp } from './webBuild';

for (const platform of ['android', 'ios'] as const) {
  exportApp(platform, `dist/${platform}`);
  console.log(`The ${platform} bundle compiles`);
}

execFileSync('npx', ['expo', 'prebuild', '--no-install', '--clean'], {
  stdio: ['ignore', 'ignore', 'inherit'],
  env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_GIT_STATUS: '1' },
});

/** What each project must hold, or the app lacks a permission or a service. */
const NEEDED: Record<string, string[]> = {
  'android/app/src/main/AndroidManifest.xml': [
    'android.permission.CAMERA',
    'android.permission.ACCESS_FINE_LOCATION',
    'android.permission.POST_NOTIFICATIONS',
  ],
  'android/app/build.gradle': ['com.google.gms.google-services', 'com.google.firebase.crashlytics'],
  'android/gradle.properties': ['expo.sqlite.useSQLCipher=true', 'expo.gif.enabled=true'],
  'ios/*/Info.plist': [
    'NSCameraUsageDescription',
    'NSLocationWhenInUseUsageDescription',
    'NSPhotoLibraryUsageDescription',
  ],
  'ios/*/*.entitlements': ['aps-environment'],
  'ios/Podfile.properties.json': ['expo.sqlite.useSQLCipher'],
};

for (const [pattern, texts] of Object.entries(NEEDED)) {
  const [file] = globSync(pattern);
  const content = file ? readFileSync(file, 'utf8') : '';
  const missing = texts.filter((text) => !content.includes(text));
  if (missing.length) throw new Error(`${pattern} lacks ${missing.join(', ')}`);
}
console.log('Both native projects generate');
