/*
 * Sets one customer message beside a feedback icon in a tinted, rounded row, where the icon keeps
 * a fixed 24 by 24 size and the text takes the rest of the width.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { colors, Images } from '@/core/theme';

/** A customer's comment. */
export const FeedbackCard = ({ message }: { message: string }) => (
  <View testID="feedback" style={styles.box}>
    <Image source={Images.csat.feedbackIcon} style={styles.icon} />
    <CText look="message" textMessage={message} style={styles.words} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: 10,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.tableLightBlueBackground,
  },
  icon: { width: 24, height: 24 },
  words: { flex: 1 },
});
