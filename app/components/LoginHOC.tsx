import type { PropsWithChildren } from 'react';
import { Image, KeyboardAvoidingView, ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { ErrorToast } from '@/components/messages/ErrorToast';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling, hp, wp } from '@/core/utils';
import { CText } from './CText';
import { Touchable } from './Touchable';

interface Props {
  title: string;
  /** The line under the title. */
  welcome?: string;
  /** Shows the back arrow. It is disabled while the form is busy. */
  onBackPress?: () => void;
  isBusy?: boolean;
  errorMessage?: string;
  errorTestID?: string;
}

/** The layout of the screens around signing in. */
export const LoginHOC = ({
  title,
  welcome,
  onBackPress,
  isBusy = false,
  errorMessage,
  errorTestID,
  children,
}: PropsWithChildren<Props>) => (
  <View style={styles.screen}>
    <StatusBar animated translucent barStyle="light-content" backgroundColor="transparent" />
    <Image
      source={Images.images.onboarding.loginBackground}
      resizeMode="cover"
      style={styles.picture}
    />
    <KeyboardAvoidingView behavior="padding" style={styles.form}>
      {errorMessage ? <ErrorToast errorMessage={errorMessage} testID={errorTestID} /> : null}
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View style={styles.header}>
          {onBackPress ? (
            <Touchable
              testID="backArrowID"
              aria-label={getText('Back')}
              hitSlop={8}
              disabled={isBusy}
              onPress={onBackPress}
              style={styles.back}
            >
              <Image source={Images.images.loginbackArrow} style={styles.backArrow} />
            </Touchable>
          ) : null}
          <CText
            testID="headerTitleID"
            role="heading"
            numberOfLines={1}
            textMessage={title}
            style={styles.title}
          />
        </View>
        {welcome ? (
          <CText
            look="caption"
            testID="WelcomeTextTestID"
            textMessage={welcome}
            style={styles.welcome}
          />
        ) : null}
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.aliceBlue },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  form: { flex: 1, marginTop: hp(10) },
  content: { paddingHorizontal: wp(5), paddingTop: hp(3), paddingBottom: hp(4) },
  welcome: { marginTop: 4 },
  header: { flexDirection: 'row', alignItems: 'center' },
  back: { marginRight: 12 },
  backArrow: { width: fontScaling(24), height: fontScaling(24) },
  title: {
    flexShrink: 1,
    fontSize: fontScaling(32),
    fontFamily: fonts.families.interBold,
    color: colors.primaryHeader,
    textAlign: 'left',
  },
});
