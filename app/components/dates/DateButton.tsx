import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  days: string;
  onPress: () => void;
  testID?: string;
}

/** Shows the days that a list covers and opens the calendar. */
export const DateButton = ({ days, onPress, testID = 'dateButton' }: Props) => (
  <Touchable testID={testID} onPress={onPress} style={styles.button}>
    <CText look="strong" textMessage={days} />
    <Image source={Images.images.calendarIcon} style={styles.icon} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 8,
    minHeight: 44,
  },
  icon: { width: fontScaling(20), height: fontScaling(20) },
});
