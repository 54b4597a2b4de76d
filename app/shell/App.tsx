import * as LaunchScreen from 'expo-splash-screen';
import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { Afterwards } from '@/components/Afterwards';
import { UploadNotice } from '@/components/files/UploadNotice';
import { Guard } from '@/components/Guard';
import { LostNotice } from '@/components/LostNotice';
import { fetchNotices } from '@/components/messages/fetchNotices';
import { ToastHost } from '@/components/messages/toast';
import { recordAppLaunches } from '@/core/analytics';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { Splashscreen } from '@/features/splash/Splashscreen';
import { AlertHost, showAlert } from '@/platform/alert';
import { isFirstStart } from '@/platform/firstStart';
import { exitApp } from '@/platform/hardwareBack';
import { isCompromised } from '@/platform/integrity';
import { AppNavigator } from './AppNavigator';
import { whenRestored } from './store';

// Otherwise the launch screen disappears with the first frame, while the state is still being
// restored.
LaunchScreen.preventAutoHideAsync();

const refuse = () =>
  showAlert(
    getText('error'),
    getText('phoneNotSafe'),
    [{ text: getText('Close'), onPress: leave }],
    { cancelable: false },
  );

// iOS doesn't let apps quit: there the alert stays.
const leave = () => {
  exitApp();
  refuse();
};

/** True once the device check has passed and the saved state is restored. */
const useReady = () => {
  const [isReady, setReady] = useState(isFirstStart);
  useEffect(() => {
    recordAppLaunches();
    fetchNotices();
    setTimeout(() => LaunchScreen.hideAsync(), 500);
    Promise.all([isCompromised(), whenRestored()]).then(([compromised]) =>
      compromised ? refuse() : setReady(true),
    );
  }, []);
  return isReady;
};

export const App = () => {
  const isReady = useReady();
  return (
    <Provider store={getStore()}>
      <Guard of="page">
        {isReady ? (
          <>
            <AppNavigator />
            <Afterwards>
              {() => (
                <>
                  <LostNotice />
                  <UploadNotice />
                  <ToastHost />
                </>
              )}
            </Afterwards>
          </>
        ) : null}
        <Splashscreen />
      </Guard>
      <Afterwards>{() => <AlertHost />}</Afterwards>
    </Provider>
  );
};
