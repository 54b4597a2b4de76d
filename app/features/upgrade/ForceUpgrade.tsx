/*
 * Asks the user to install another version, in a form chosen by the route parameter
 * `isForceUpgrade`. The optional form can be closed or put off, while the forced one offers only
 * the upgrade button. Upgrading checks the connection, signs out if forced, records the click and
 * then opens `url` outside the app.
 */
import { Image, Linking, ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { ShowToastMessage } from '@/components/messages/toast';
import { CloseArea } from '@/components/sheets/SheetFrame';
import { useBackButton } from '@/components/useBackButton';
import { handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { navigateBack, useBar, useParams } from '@/core/navigation';
import { getText, type TextKey } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { signOut } from '@/features/settings/state';
import { exitApp } from '@/platform/hardwareBack';
import { useAppState, useDispatch } from '@/state/hooks';

const recordClick = (control: TextKey) =>
  handleRecordUserInteractionForButtonClick(getText(control), getText('Cancel'));

export const ForceUpgrade = () => {
  // Without parameters the screen takes the optional form, which can be left again.
  const { isForceUpgrade = false, url = '' } = useParams('ForceUpgradeScreen');
  const dispatch = useDispatch();
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const { top } = useSafeAreaInsets();
  // Instead of an outdated version opening.
  useBackButton(exitApp);
  useBar(isForceUpgrade);

  // Serves both ways out of the optional form, the area above the sheet and the "not now" button,
  // and records which was used before going back.
  const leave = (control: TextKey) => {
    recordClick(control);
    navigateBack();
  };
  const upgrade = () => {
    // The forced form lets a press through while offline, so the connection is checked here. This
    // must come before the sign-out: otherwise an offline user would lose the session without
    // being able to reach the upgrade.
    if (!isConnected) return ShowToastMessage(getText('No_Internet_Connectivity'));
    // Only a forced upgrade ends the session. Nothing here waits for a result of the sign-out
    // before the link opens.
    if (isForceUpgrade) dispatch(signOut());
    recordClick('Upgrade');
    // `openURL` rejects when the address cannot be opened; the empty handler keeps that from
    // surfacing as an unhandled rejection.
    Linking.openURL(url).catch(() => {});
  };

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <StatusBar animated barStyle="light-content" backgroundColor={colors.containerGrey} />
      {isForceUpgrade ? null : <CloseArea onPress={() => leave('CloseIcon')} />}
      <ScrollView style={styles.sheet}>
        <View style={styles.card}>
          <Image source={Images.images.forceUpgrade.archive} style={styles.picture} />
          <CText
            look="title"
            role="heading"
            textMessage={getText(isForceUpgrade ? 'forceUpgradeTitle' : 'noForceUpgradeTitle')}
            style={styles.title}
          />
          <CText
            look="message"
            textMessage={getText(isForceUpgrade ? 'forceUpgradeDes' : 'noForceUpgradeDes')}
            style={styles.description}
          />
        </View>
        <View style={styles.buttons}>
          {isForceUpgrade ? null : (
            <CButton
              isOutLined
              buttonText={getText('NotNow')}
              onButtonClick={() => leave('NotNow')}
              buttonStyle={styles.button}
            />
          )}
          <CButton
            // Otherwise the offline message would open above this screen and lead past it.
            isOfflineModeEnabled={isForceUpgrade}
            buttonText={getText('Upgrade')}
            onButtonClick={upgrade}
            buttonStyle={styles.button}
          />
        </View>
      </ScrollView>
    </View>
  );
};

/**
 * The sheet sits at the bottom through `flex-end`. As it may shrink but not grow, it is as tall as
 * its content, and content too long for the screen scrolls inside it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.containerGrey },
  sheet: {
    flexGrow: 0,
    flexShrink: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.lightGreyBackgroundProfile,
  },
  card: {
    alignItems: 'center',
    gap: 10,
    margin: 16,
    marginBottom: 6,
    padding: 20,
    borderRadius: 10,
    backgroundColor: colors.whiteColor,
  },
  picture: { width: 48, height: 48 },
  title: {
    textAlign: 'center',
  },
  description: {
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', gap: 12, padding: 16, paddingTop: 10 },
  button: { flex: 1 },
});
