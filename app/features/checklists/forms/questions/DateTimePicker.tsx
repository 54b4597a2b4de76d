import dayjs from 'dayjs';
import { useState } from 'react';
import { TimeWheels } from '@/components/dates/TimeWheels';
import { SheetModal } from '@/components/sheets/Sheet';
import { AppConstants } from '@/core/constants';
import { Images } from '@/core/theme';
import { parseDate } from '@/core/utils/dates';
import { Calendar } from '../../Calendar';
import { toText } from '../../values';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';
import { ValueLine } from './ValueLine';

const DAY = 'MMM-DD-YYYY';
const YEARS_AHEAD = 5;

/** Selects a day or a time. */
export const DateTimePicker = (field: FieldProps) => {
  const { item, answer, isFromReport } = field;
  const [isOpen, setOpen] = useState(false);
  const isTime = item.identifier === AppConstants.TIME_SELECTION;
  const value = toText(item.inputValue);
  const close = () => setOpen(false);
  const choose = (inputValue: string) => {
    answer({ inputValue });
    close();
  };

  return (
    <QuestionFrame item={item} isMissing={isMissed(field, !value)}>
      <ValueLine
        testID="openModal"
        item={item}
        value={value}
        icon={isFromReport ? undefined : Images.images.arrow.rightArrowNew}
        onPress={() => setOpen(true)}
      />
      {isOpen && isTime ? (
        <SheetModal visible testID="modal" closeID="closeButton" flexValue={1} onClose={close}>
          <TimeWheels start={value} onClose={close} onChange={choose} />
        </SheetModal>
      ) : null}
      {isOpen && !isTime ? (
        <Calendar
          testID="modal"
          start={value ? parseDate(value, DAY).toDate() : undefined}
          maxDate={dayjs().add(YEARS_AHEAD, 'year').toDate()}
          onClose={close}
          onChange={(day) => choose(dayjs(day).format(DAY))}
        />
      ) : null}
    </QuestionFrame>
  );
};
