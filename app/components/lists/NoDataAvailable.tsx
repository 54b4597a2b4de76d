import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';

export const NO_DATA = getText('dataNotAvailableNow');

interface Props {
  message?: string;
}

/** Shown in a panel without data. */
export const NoDataAvailable = ({ message = NO_DATA }: Props) => (
  <View testID="noDataAvailView" style={styles.column}>
    <Image source={Images.storeBeat.noData} style={styles.picture} />
    <CText look="message" textMessage={message} style={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center', margin: 30 },
  picture: { width: 35, height: 35, marginBottom: 10 },
  text: {
    textAlign: 'center',
  },
});
