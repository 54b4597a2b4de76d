/*
 * Lists the topics of the help form and accepts submissions, which are checked but not stored.
 */
import { refuseWith } from '../core/answer';
import { openRoute, type Route } from '../core/router';
import { spendOtp } from './accounts';

/**
 * Ids are positions counted from 1, so a topic inserted in the middle renumbers those after it.
 */
const FUNCTIONALITIES = [
  'Login and sign-up',
  'Online ordering',
  'Inventory',
  'Checklists',
  'Other',
];

/** People without a session have confirmed a phone number before. */
export const helpCenterRoutes: Route[] = [
  openRoute('adapter', 'GET', '/v1/grievance/functionality', () =>
    FUNCTIONALITIES.map((functionality, index) => ({ id: index + 1, functionality })),
  ),
  openRoute('adapter', 'POST', '/v1/grievance/feedbackForm', ({ body, headers }) => {
    if (!headers.authorization) spendOtp('grievance', body.employeeId);
    // `modules` needs at least one entry, as a length of 0 counts as missing.
    if (!body.modules?.length || !body.description) refuseWith(400, 400, 'The form is incomplete');
    return { status: true };
  }),
];
