// Checks that the phone apps can be built: both bundles compile, and both native projects have the
// needed permissions and services.
import { match, rejects } from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { globSync } from 'tinyglobby';
import { exportApp } from './webBuild';

/** The projects are made here, because the next real build takes what is in `android` and `ios`. */
const FOLDER = resolve('dist/native');

const ANDROID_RIGHTS = 'android/app/src/main/AndroidManifest.xml';
const IOS_TEXTS = 'ios/*/Info.plist';

const RELEASE = {
  BUILD_NUMBER: '42',
  API_URL_AUTH: 'https://auth.example',
  API_URL_ADAPTER: 'https://adapter.example',
  API_URL_ANNOUNCEMENT: 'https://gateway.example',
  GOOGLE_SERVICES_ANDROID: 'config/google-services.example.json',
  GOOGLE_SERVICES_IOS: 'config/GoogleService-Info.example.plist',
};

/** With other keys Firebase ends the app at its start. */
const FIREBASE_KEY = /[">]A[\w-]{38}["<]/;

/** Required settings of each project. */
const NEEDED: Record<string, (string | RegExp)[]> = {
  [ANDROID_RIGHTS]: [
    'android.permission.CAMERA',
    'android.permission.ACCESS_FINE_LOCATION',
    'android.permission.POST_NOTIFICATIONS',
    // Packages add this permission, unless it is removed.
    'com.google.android.gms.permission.AD_ID" tools:node="remove"',
  ],
  'android/app/src/main/java/com/tavir/staff/MainApplication.kt': ['HttpClient.install()'],
  'android/app/build.gradle': [
    'com.google.gms.google-services',
    'com.google.firebase.crashlytics',
    'versionCode 42',
  ],
  'android/app/google-services.json': [FIREBASE_KEY],
  'android/gradle.properties': [
    'expo.sqlite.useSQLCipher=true',
    'expo.gif.enabled=true',
    'MaxMetaspaceSize=1g',
    'android.minSdkVersion=26',
  ],
  [IOS_TEXTS]: [
    'NSCameraUsageDescription',
    'NSLocationWhenInUseUsageDescription',
    'NSPhotoLibraryUsageDescription',
    'NSMotionUsageDescription',
    'EXExpoAppSceneDelegate',
    '<string>42</string>',
  ],
  'ios/*/GoogleService-Info.plist': [FIREBASE_KEY],
  'ios/*/*.entitlements': ['aps-environment'],
  'ios/Podfile.properties.json': ['expo.sqlite.useSQLCipher'],
  'ios/Podfile': ['$RNFirebaseAnalyticsWithoutAdIdSupport = true', '$RNFirebaseDisableSPM = true'],
  'ios/*/AppDelegate.swift': ['FirebaseApp.configure()'],
};

/** Permissions that the app doesn't need and must not ask for. */
const UNWANTED = {
  [ANDROID_RIGHTS]: /RECORD_AUDIO|SYSTEM_ALERT_WINDOW|EXTERNAL_STORAGE|BACKGROUND_LOCATION|AD_ID/,
  [IOS_TEXTS]: /Microphone|FaceID|LocationAlways|Tracking|Allow \$\(PRODUCT_NAME\)/,
};

const read = (pattern: string) => {
  const [file] = globSync(pattern, { cwd: FOLDER, absolute: true });
  return file ? readFileSync(file, 'utf8') : '';
};

const makeProjects = () => {
  rmSync(FOLDER, { recursive: true, force: true });
  mkdirSync(FOLDER, { recursive: true });
  for (const name of ['app', 'config', 'tools']) symlinkSync(resolve(name), join(FOLDER, name));
  for (const name of ['app.config.ts', 'metro.config.js', 'package.json'])
    copyFileSync(name, join(FOLDER, name));
  execFileSync('npx', ['expo', 'prebuild', '--no-install', FOLDER], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_GIT_STATUS: '1' },
  });
};

const main = async () => {
  Object.assign(process.env, RELEASE);
  await exportApp(['android', 'ios'], 'dist/phones');
  console.log('Both bundles compile');

  makeProjects();
  for (const [pattern, texts] of Object.entries(NEEDED)) {
    const found = read(pattern);
    const missing = texts.filter((text) =>
      typeof text === 'string' ? !found.includes(text) : !text.test(found),
    );
    if (missing.length) throw new Error(`${pattern} lacks ${missing.join(', ')}`);
  }
  for (const [pattern, unwanted] of Object.entries(UNWANTED)) {
    const lines = read(pattern)
      .split('\n')
      .filter((line) => unwanted.test(line) && !line.includes('tools:node="remove"'));
    if (lines.length)
      throw new Error(`${pattern} asks for more than the app uses:\n${lines.join('\n')}`);
  }

  // A release has neither the values of an earlier build nor the example files of Firebase.
  const { cacheVersion, transformer } = require(join(FOLDER, 'metro.config.js'));
  match(cacheVersion, /auth\.example/);
  for (const platform of ['android', 'ios']) {
    const release = transformer.getTransformOptions([], { dev: false, platform });
    await rejects(release, /needs a Firebase file/);
  }
  console.log('Both native projects generate');
};

main();
