/*
 * Shows a spinner in place of the home. After ten seconds it adds a reason and a button to sign
 * out, while the spinner goes on. The reason depends on the current connection, so it changes when
 * the phone goes offline or online.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAppState } from '@/state/hooks';

/**
 * In milliseconds.
 */
const LATE_AFTER = 10_000;

/**
 * Shown until it is known who the employee is. If that takes long, the phone can still be handed to
 * somebody else.
 */
export const HomeLoader = () => {
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const [isLate, setLate] = useState(false);
  // Counts from mounting and runs once: a loader that is shown again starts with the spinner
  // alone. The cleanup stops the timer when the home appears earlier.
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), LATE_AFTER);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.screen} testID="homeLoader">
      <ActivityIndicator size="large" color={colors.themeColor} />
      {isLate ? (
        <>
          <CText
            look="message"
            textMessage={getText(isConnected ? 'unableToFetch' : 'No_Internet_Connectivity')}
            style={styles.reason}
          />
          <CButton
            isOutLined
            isOfflineModeEnabled
            buttonText={getText('signOut')}
            onButtonClick={() => navigate(NAVIGATION.SIGN_OUT)}
            buttonStyle={styles.leave}
          />
        </>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 20,
    backgroundColor: colors.homeNewBackgroud,
  },
  reason: { textAlign: 'center' },
  leave: { width: 160 },
});
