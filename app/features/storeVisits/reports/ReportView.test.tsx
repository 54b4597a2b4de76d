import { openScreen } from '@/components/openScreen';
import { getCurrentRouteName } from '@/core/navigation';
import type { Visit } from '../records';
import { ReportView } from './ReportView';

const VISITOR = '10020';
const [TASK, TICKET] = [
  { taskId: 'T1', title: 'Sweep', assignees: [{ recipientId: '10010' }] },
  { ticketId: '7', title: 'Till', ticketType: 'IT' },
];

const visit: Visit = {
  visitId: '1',
  storeId: 'KRV1',
  address: 'Park Street',
  visitorId: VISITOR,
  visitorRole: 'CM',
  visitorName: 'Asha',
  startTime: '2024-03-05T09:05:00',
  endTime: '2024-03-05T15:07:00Z',
  geoFencingData: true,
  brightSpots: 'Clean',
  privateNotes: 'Promote Ravi',
};

interface Held {
  answer?: Visit;
  /** The visit's id. */
  held?: string;
  reader?: string;
  from?: string;
}

const open = ({ answer = visit, held = '1', reader = VISITOR, from = '' }: Held) => {
  const of = (visitId: string) => JSON.stringify(['visitByIdData', { visitId }]);
  const storeBeatState = {
    visitByIdData: answer,
    visitByIdLoader: false,
    visitByIdError: {},
    askedFor: { visitByIdData: of('1') },
    answeredFor: { visitByIdData: { of: of(held), at: 1 } },
  };
  return openScreen(ReportView, {
    state: {
      storeBeatState,
      signUpState: { loginUserData: { access_token: 'token' }, loggedInEmpId: reader },
    },
    params: { params: { visitId: '1' }, myReport: true, from },
  });
};

test('a report says when the visit was by the store’s clock, and only what there is to say', async () => {
  const { text } = await open({});
  for (const part of [
    'KRV1: Park Street',
    'Visited 5 March 2024',
    'CM-Asha',
    '9.05AM, 5 March 2024',
    '3.07PM, 5 March 2024',
    'What Went WellClean',
  ]) {
    expect(text()).toContain(part);
  }
  for (const part of ['Growth Ideas', 'Areas of', 'Attachments', 'Linked', 'Outside']) {
    expect(text()).not.toContain(part);
  }
});

test('a visit from elsewhere says so, and links its tasks before its tickets', async () => {
  const { text } = await open({
    answer: {
      ...visit,
      geoFencingData: false,
      associatedTasks: [TASK],
      associatedTickets: [TICKET],
    },
  });
  expect(text()).toContain('Visited Outside Store Location');
  expect(text()).toMatch(/Linked Actions.*Task: Sweep.*Ticket: Till/);
});

test.each([
  ['its author', VISITOR, true],
  ['another manager', '10030', false],
  ['nobody known', '', false],
])('the private note is shown to %s: %p', async (_, reader, isShown) => {
  const { text } = await open({ reader });
  expect(text().includes('Promote Ravi')).toBe(isShown);
});

test('the report that was opened before is not shown', async () => {
  const { text } = await open({ held: '2' });
  expect(text()).not.toContain('Park Street');
});

test.each([
  ['VisitScreen', 'Home2'],
  ['', 'Below'],
])('opened from "%s", closing leads to %s', async (from, route) => {
  const { press } = await open({ from });
  await press('hocCloseButtonTestId');
  expect(getCurrentRouteName()).toBe(route);
});
