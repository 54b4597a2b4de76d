import { Image, StatusBar, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { recordClick } from '@/core/analytics';
import { NAVIGATION, startAt, useParams } from '@/core/navigation';
import { getText, type TextKey } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { wp } from '@/core/utils';
import { endSession } from '@/network/session';
import { FORGOT_PWD_SCREEN, SIGNUP_SCREEN } from './state';

const TITLES: Record<string, TextKey> = {
  [SIGNUP_SCREEN]: 'successPasswordPara',
  [FORGOT_PWD_SCREEN]: 'pwdChangeSuccess',
  [NAVIGATION.CHANGE_PASSWORD]: 'pwdChangeSuccess',
};

/** The end of a sign-up, a password reset and a change of password: the employee signs in next. */
export const Success = () => {
  const title = TITLES[useParams('Success').screenName ?? ''];

  const goOn = () => {
    recordClick(getText('Continue'));
    endSession({ byItself: false });
    // On a new phone the sign-up is the first screen, so going back doesn't lead to the login.
    startAt(NAVIGATION.LOGIN);
  };

  return (
    <View style={styles.page}>
      <StatusBar animated barStyle="dark-content" />
      <Image source={Images.images.loginIcon.successGIF} style={styles.picture} />
      <CText
        look="title"
        numberOfLines={2}
        textMessage={title && getText(title)}
        style={styles.title}
      />
      <CButton buttonText={getText('Continue')} onButtonClick={goOn} />
    </View>
  );
};

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: wp(5),
    backgroundColor: colors.whiteColor,
  },
  picture: { width: wp(50), height: wp(50) },
  title: {
    marginVertical: 24,
    textAlign: 'center',
  },
});
