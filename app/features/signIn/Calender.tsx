import { useState } from 'react';
import { View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { DateCalendar } from '@/components/dates/DateCalendar';
import { LoginHOC } from '@/components/LoginHOC';
import { recordClick } from '@/core/analytics';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { checkIfSelectedDateValid, type DateValue } from '@/core/utils/dates';
import { ageValidator } from '@/core/utils/validators';
import { styles } from './styles';

/** Picks a date of birth for the sign-up. */
export const Calender = () => {
  const { screenName } = useParams('Calender');
  const [date, setDate] = useState<DateValue>(() => new Date());
  const { minDate, maxDate } = ageValidator();

  const leave = (label: string) => () => {
    recordClick(label);
    navigate(NAVIGATION.SIGNUP, { selectedDate: checkIfSelectedDateValid(date), screenName });
  };

  return (
    <LoginHOC title={getText('DateOfBirth')} onBackPress={leave(getText('Back'))}>
      <View style={styles.field}>
        <DateCalendar
          allowRangeSelection={false}
          minDate={minDate}
          maxDate={maxDate}
          initialDate={maxDate}
          selectedDates={{ startDate: date }}
          onDateChangeHandler={setDate}
        />
      </View>
      <CButton
        isOfflineModeEnabled
        buttonText={getText('Apply')}
        onButtonClick={leave(getText('Apply'))}
        buttonStyle={{ marginTop: 10 }}
      />
    </LoginHOC>
  );
};
