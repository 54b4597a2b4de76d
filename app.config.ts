import type { ExpoConfig } from 'expo/config';

/** While developing, the app talks to the stand-in services of `npm start`. */
const service = (offset: number) =>
  process.env.NODE_ENV === 'development'
    ? `http://localhost:${Number(process.env.PORT || 8080) + offset}`
    : '';

/** What a build fixes. The names are those of the environment variables that set them. */
const buildValues = {
  API_URL_AUTH: service(1),
  API_URL_ADAPTER: service(2),
  API_URL_ANNOUNCEMENT: service(3),
  API_URL: service(2),
  BRAND: 'Brontal',
  TRUCK_TRACKER_URL: '',
  HOD_EMAIL_ID: '',
};

const buildNumber = Number(process.env.BUILD_NUMBER || 1);
if (!Number.isInteger(buildNumber) || buildNumber < 1)
  throw new Error(`BUILD_NUMBER must be a whole number, not "${process.env.BUILD_NUMBER}".`);

const WEIGHTS = ['Regular', 'Medium', 'SemiBold', 'Bold'];
/** The font files are called as the styles call them. */
const fonts = ['Montserrat', 'Inter'].flatMap((family) =>
  WEIGHTS.map((weight) => ({
    fontFamily: `${family}-${weight}`,
    path: `./app/assets/fonts/${family}-${weight}.ttf`,
  })),
);

const config: ExpoConfig = {
  name: 'Tavir',
  slug: 'tavir',
  version: '1.0.0',
  orientation: 'portrait',
  icon: './app/assets/icon.png',
  platforms: ['ios', 'android', 'web'],
  ios: {
    buildNumber: String(buildNumber),
    bundleIdentifier: 'com.tavir.staff',
    googleServicesFile:
      process.env.GOOGLE_SERVICES_IOS ?? './config/GoogleService-Info.example.plist',
    supportsTablet: false,
    appleTeamId: process.env.APPLE_TEAM_ID,
  },
  android: {
    versionCode: buildNumber,
    package: 'com.tavir.staff',
    adaptiveIcon: { foregroundImage: './app/assets/icon.png', backgroundColor: '#006491' },
    permissions: ['android.permission.POST_NOTIFICATIONS'],
    // Packages ask for these in the name of the app.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
      'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      'com.google.android.gms.permission.AD_ID',
    ],
    googleServicesFile:
      process.env.GOOGLE_SERVICES_ANDROID ?? './config/google-services.example.json',
  },
  web: { output: 'single', bundler: 'metro' },
  plugins: [
    [
      'expo-splash-screen',
      {
        image: './app/assets/images/home/homeImg.png',
        backgroundColor: '#FFFFFF',
        imageWidth: 160,
      },
    ],
    [
      'expo-font',
      {
        ios: { fonts: fonts.map(({ path }) => path) },
        android: {
          fonts: fonts.map(({ fontFamily, path }) => ({
            fontFamily,
            fontDefinitions: [{ path, weight: 400 }],
          })),
        },
      },
    ],
    ['expo-sqlite', { useSQLCipher: true }],
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-localization',
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Tavir finds the nearest store and checks that you are inside it.',
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        // The package could ask for movements, so the App Store wants a reason. The app never asks.
        motionUsagePermission: 'Tavir does not use your movements.',
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission: 'Tavir takes the photos that checklists, tasks and tickets ask for.',
        microphonePermission: false,
        recordAudioAndroid: false,
        barcodeScannerEnabled: false,
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Tavir attaches the photos that you choose.',
        microphonePermission: false,
      },
    ],
    'expo-video',
    ['expo-notifications', { icon: './app/assets/notification.png' }],
    // As Swift packages, Firebase can't be linked statically.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    '@react-native-firebase/crashlytics',
    [
      'expo-build-properties',
      {
        ios: { useFrameworks: 'static', enableSceneSupport: true },
        // `expo-file-system` is made for Android 8.
        android: { minSdkVersion: 26 },
      },
    ],
    './config/httpClient.ts',
    './config/gradleMemory.ts',
  ],
  extra: {
    buildValues: Object.fromEntries(
      Object.entries(buildValues).map(([name, fallback]) => [name, process.env[name] ?? fallback]),
    ),
  },
};

export default config;
