import dayjs from 'dayjs';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { AppConstants } from '@/core/constants';
import { colors, Images } from '@/core/theme';
import { toText } from '../../starts';
import { Calendar } from '../report/Calendar';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';
import { TimePicker } from './TimePicker';

const YEARS_AHEAD = 5;

/** A day or a time of day. */
export const DateTimePicker = (field: FieldProps) => {
  const { item, answer, isFromReport } = field;
  const [isOpen, setOpen] = useState(false);
  const value = toText(item.inputValue);
  const close = () => setOpen(false);
  const choose = (inputValue: string) => {
    answer({ inputValue });
    close();
  };

  return (
    <QuestionFrame item={item} isMissing={isMissed(field, !value)}>
      <Touchable
        testID="openModal"
        aria-label={item.label || item.placeholder}
        disabled={isFromReport}
        onPress={() => setOpen(true)}
        style={styles.line}
      >
        <CText
          look="body"
          color={value && !isFromReport ? undefined : colors.grayVariant}
          textMessage={value || item.placeholder}
          style={styles.value}
        />
        {isFromReport ? null : (
          <Image source={Images.images.arrow.rightArrowNew} style={styles.arrow} />
        )}
      </Touchable>
      {isOpen && item.identifier === AppConstants.TIME_SELECTION ? (
        <TimePicker onClose={close} onChange={choose} />
      ) : null}
      {isOpen && item.identifier !== AppConstants.TIME_SELECTION ? (
        <Calendar
          maxDate={dayjs().add(YEARS_AHEAD, 'year').toDate()}
          onClose={close}
          onChange={(day) => choose(dayjs(day).format('MMM-DD-YYYY'))}
        />
      ) : null}
    </QuestionFrame>
  );
};

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.placeHolder_color,
  },
  value: { flex: 1 },
  arrow: { width: 15, height: 15, resizeMode: 'contain', tintColor: colors.black },
});
