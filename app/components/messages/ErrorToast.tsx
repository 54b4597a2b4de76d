import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  errorMessage: string;
  testID?: string;
  /** Placed among the fields instead of over the top of the form. */
  isInline?: boolean;
}

/** A red error message at the top of a form. */
export const ErrorToast = ({ errorMessage, testID = 'errorToastID', isInline = false }: Props) => (
  <View testID={testID} role="alert" style={[styles.band, isInline && styles.inline]}>
    <Image source={Images.images.loginIcon.errorIcon} style={styles.icon} />
    <CText
      look="link"
      color={colors.errorText}
      testID="errorMessageID"
      textMessage={errorMessage}
      numberOfLines={3}
      style={styles.message}
    />
  </View>
);

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: -30,
    zIndex: 1,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: '92.5%',
    padding: 5,
    borderRadius: 5,
    backgroundColor: colors.errorBackground,
  },
  inline: { position: 'relative', top: 0, width: '100%' },
  icon: { width: fontScaling(23), height: fontScaling(23) },
  message: {
    flex: 1,
  },
});
