import { openScreen } from '@/components/openScreen';
import type { VisitsDashboard } from '../records';
import { VisitDashBoard } from './VisitDashBoard';

const level = (name: string) => ({ visitsMade: 5, performanceList: [{ id: name, name }] });

const open = (appRole: string, visitsDashboardData: VisitsDashboard) => {
  const about = {
    visitsDashboardData: JSON.stringify(['1', 'LAST_WEEK']),
    onGoingStatusData: JSON.stringify(['1']),
  };
  return openScreen(VisitDashBoard, {
    state: {
      signUpState: { loginUserData: { access_token: 'token' }, loggedInEmpId: '1' },
      homeState: { employeeDetails: { appRole, stores: [] } },
      storeBeatState: {
        visitsDashboardData,
        visitsDashboardError: {},
        onGoingStatusData: {},
        startVisitData: {},
        onGoingStatusError: {},
        selectedDurationData: {},
        askedFor: about,
        answeredFor: {
          visitsDashboardData: { of: about.visitsDashboardData, at: 1 },
          onGoingStatusData: { of: about.onGoingStatusData, at: 1 },
        },
      },
    },
  });
};

test('if a level has no figures, the other one can still be selected', async () => {
  const { text, press } = await open('RM', { cbh: level('Asha') });
  expect(text()).toContain('Last Week');
  expect(text()).toContain('CM(0)CBH(1)Summary-Visits Made');
  expect(text()).toContain('Data not available');
  await press('CBH(1)');
  expect(text()).toContain('Summary5Visits Made');
  expect(text()).toContain('Asha');
  await press('CM(0)');
  expect(text()).not.toContain('Asha');
});

test('managers of a single level see no tabs', async () => {
  const { text } = await open('CH', { cm: level('Ravi'), cbh: level('Asha') });
  expect(text()).toContain('CM Summary5Visits Made');
  expect(text()).toContain('Ravi');
  expect(text()).not.toMatch(/CBH|Asha/);
});
