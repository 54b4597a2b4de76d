import dayjs from 'dayjs';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText, type TextKey } from '@/core/texts';
import { formattedDateTime } from '@/core/utils/dates';
import { ChoiceRow, TicketSheet, TicketText } from './TicketSheet';
import { isAboutPests, isComplete, LEAST } from './ticketForm';
import { useNewTicket } from './useNewTicket';

const YEARS = 10;

const getDateByYearOffset = (years: number) => {
  const date = new Date();
  date.setFullYear(date.getFullYear() + years);
  return date;
};

type Day = 'manufacturingDate' | 'expiryDate' | 'commissaryReceivingDate';

const DAYS: { field: Day; name: string; title: TextKey; yearsAhead: number }[] = [
  {
    field: 'manufacturingDate',
    name: getText('manufacturingDate'),
    title: 'selectManfDate',
    yearsAhead: 0,
  },
  { field: 'expiryDate', name: getText('expiryDate'), title: 'selectExpDate', yearsAhead: YEARS },
  {
    field: 'commissaryReceivingDate',
    name: getText('receivingDate'),
    title: 'selectComRecDate',
    yearsAhead: 0,
  },
];

/** The form for tickets about food quality and pests. */
export const CreateTicketQfs = () => {
  const ticket = useNewTicket('QUALITY');
  const { draft, form, isSending } = ticket;
  const hasMaterial = !isAboutPests(form);

  const pickDay = ({ field, title, yearsAhead }: (typeof DAYS)[number]) =>
    navigate(NAVIGATION.HELPDESK_DATE_PICKER, {
      title: getText(title),
      minDate: getDateByYearOffset(-YEARS),
      maxDate: getDateByYearOffset(yearsAhead),
      value: form[field] ? dayjs(form[field]).toDate() : undefined,
      onChange: (day) => draft.set(field, dayjs(day).format('YYYY-MM-DD')),
    });

  return (
    <TicketSheet ticket={ticket} isComplete={isComplete.QUALITY(form, false)}>
      <TicketText
        testID="subjectTxtInput"
        title={getText('subject')}
        value={form.title}
        onChange={(text) => draft.set('title', text)}
        least={LEAST.title}
        disabled={isSending}
      />
      <ChoiceRow
        title={`${getText('complaintType')}*`}
        value={form.complaintType?.name}
        disabled={isSending}
        action={() => navigate(NAVIGATION.MSD_COMPLAINT_TYPE_LIST)}
      />
      <ChoiceRow
        title={`${getText('complaintCategory')}*`}
        value={form.complaintCategory?.name}
        waitsFor={!form.complaintType && getText('selectComplaintPlaceHolder')}
        disabled={isSending}
        action={() => navigate(NAVIGATION.MSD_COMPLAINT_CATEGORY_LIST)}
      />
      {hasMaterial ? (
        <>
          <ChoiceRow
            title={`${getText('material')}*`}
            value={form.material?.name}
            disabled={isSending}
            action={() => navigate(NAVIGATION.MSD_MATERIAL_LIST)}
          />
          <ChoiceRow
            title={`${getText('supplier')}*`}
            value={form.supplier?.name}
            waitsFor={!form.material && getText('selectMaterialPlaceHolder')}
            disabled={isSending}
            action={() => navigate(NAVIGATION.MSD_SUPPLIER_LIST)}
          />
          <TicketText
            testID="batchNumTxtInput"
            title={getText('batchNumber')}
            value={form.batchNo}
            onChange={(text) => draft.set('batchNo', text)}
            disabled={isSending}
          />
        </>
      ) : null}
      {DAYS.map((day) => (
        <ChoiceRow
          key={day.field}
          title={`${day.name}*`}
          value={form[day.field] && formattedDateTime(form[day.field], 'DD/MM/YY')}
          disabled={isSending}
          action={() => pickDay(day)}
        />
      ))}
      <TicketText
        testID="descTxtInput"
        title={getText('Description')}
        value={form.description}
        onChange={(text) => draft.set('description', text)}
        multiline
        disabled={isSending}
      />
    </TicketSheet>
  );
};
