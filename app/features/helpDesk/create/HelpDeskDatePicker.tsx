import { DayPanel } from '@/components/dates/DayPanel';
import { BackTitle } from '@/components/headers/BackTitle';
import { Sheet } from '@/components/sheets/Sheet';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';

/** Selects a day for a ticket. */
export const HelpDeskDatePicker = () => {
  const {
    title = getText('SelectDate'),
    minDate,
    maxDate = new Date(),
    value,
    onChange,
  } = useParams('HELPDESK_DATE_PICKER');

  const apply = (day: Date) => {
    onChange?.(day);
    navigateBack();
  };

  return (
    <Sheet flexValue={0.5} onClose={navigateBack}>
      <BackTitle
        testID="selectDate"
        title={title}
        look="title"
        style={{ marginTop: 12, marginHorizontal: 20 }}
      />
      <DayPanel start={value} minDate={minDate} maxDate={maxDate} onApply={apply} />
    </Sheet>
  );
};
