import { EVERYBODY } from '@/components/recipients/choice';
import { getModifiedDocumentName, showSelectedRecepients } from './form/announcementForm';
import { formatTimeDifference } from './texts';

const NOW = new Date('2025-03-07T15:00:00').getTime();

test.each([
  ['2025-03-07T15:01:30', '0 mins ago'],
  ['2025-03-07T14:59:00', '1 min ago'],
  ['2025-03-07T14:00:01', '59 mins ago'],
  ['2025-03-07T14:00:00', '1 hr ago'],
  ['2025-03-06T15:01:00', '23 hrs ago'],
  ['2025-03-06T15:00:00', '6 Mar'],
  [undefined, ''],
])('an announcement of %s is from %p', (time, text) => {
  expect(formatTimeDifference(time, NOW)).toBe(text);
});

test.each([
  [' Shift report (final).pdf ', 'Shift_report__final_.pdf'],
  ['Café  menü.png', 'Caf__men_.png'],
])('%p is uploaded as %p', (name, uploaded) => {
  expect(getModifiedDocumentName(name)).toBe(uploaded);
});

const people = ['Ravi', 'Asha', 'Meena'].map((name, index) => ({ name, userId: `6001${index}` }));

test.each([
  [EVERYBODY, 'All'],
  [{ ...EVERYBODY, chosen: { ...EVERYBODY.chosen, role: ['GDM', 'SM'] } }, 'GDM, SM'],
  [{ ...EVERYBODY, people: people.slice(0, 1) }, 'Ravi (60010)'],
  [{ ...EVERYBODY, people: people.slice(0, 2) }, 'Ravi (60010) and 1 other'],
  [{ ...EVERYBODY, people }, 'Ravi (60010) and 2 others'],
])('the form names its recipients', (choice, text) => {
  expect(showSelectedRecepients(choice)).toBe(text);
});
