import { registerRootComponent } from 'expo';
import { NotificationManager } from './features/notifications/NotificationManager';
import { declareFonts } from './platform/fonts';
import { openStore } from './platform/secureStore';
import { start } from './platform/start';
import { whenLoaded } from './platform/whenLoaded';
import { App } from './shell/App';
import { whenRestored } from './shell/store';

if (!__DEV__) {
  const ignore = () => {};
  console.log = ignore;
  console.debug = ignore;
}

openStore();
start(() => {
  // The saved state is read while the first picture is made.
  const restored = whenRestored();
  declareFonts();
  registerRootComponent(App);
  whenLoaded(() => NotificationManager.getInstance().initializePushNotification(restored));

  if (process.env.EXPO_PUBLIC_TEST_HANDLES) require('./shell/testHandles');
});
