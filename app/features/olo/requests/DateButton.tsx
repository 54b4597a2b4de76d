/*
 * Shows the selected days of the reports state and opens the calendar on a tap. It takes no days
 * back from there itself: the label follows `selectedDates` in the state.
 */
import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useFields } from '@/state/hooks';
import { showTodayDate } from '../report';

/** The days that the requests are of; leads to where others are chosen. */
export const DateButton = () => {
  // Both ends must be valid dates to show as a range joined by " - ". With only a start date, the
  // label is today's date.
  const { selectedDates } = useFields('OLOReportsState', 'selectedDates');
  return (
    <Touchable
      testID="dateButton"
      onPress={() => navigate(NAVIGATION.FILTER_CALENDAR, { type: AppConstants.INV_CHANNEL_OLO })}
      style={styles.button}
    >
      <CText look="strong" textMessage={showTodayDate(selectedDates)} />
      <Image source={Images.images.calendarIcon} style={styles.icon} />
    </Touchable>
  );
};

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
