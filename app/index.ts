import { registerRootComponent } from 'expo';
import { NotificationManager } from './features/notifications/NotificationManager';
import { declareFonts } from './platform/fonts';
import { App } from './shell/App';
import { whenRestored } from './shell/store';

const ignore = () => {};
console.log = ignore;
console.debug = ignore;

declareFonts();
registerRootComponent(App);
// The restore of the saved state goes on while the first picture is made.
NotificationManager.getInstance().initializePushNotification(whenRestored());

if (process.env.EXPO_PUBLIC_TEST_HANDLES) require('./shell/testHandles');
