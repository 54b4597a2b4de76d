import type { AppState } from '../../app/core/store';
import type { Report, ReportTab } from '../../app/features/mysteryAudit/state';
import { FileAnswer, refuseWith } from '../core/answer';
import { type Handler, type Route, route } from '../core/router';
import { asSelf, storeFor } from './access';
import { documents } from './documents';

type Answers = AppState['mysteryAuditState'];

const TABS: ReportTab[] = [
  { reportType: 'MYSTERY_SHOPPER', reportName: 'Mystery Shopper' },
  { reportType: 'AUDIT', reportName: 'Food Safety' },
  { reportType: 'PEST_CONTROL', reportName: 'Pest Control' },
  { reportType: 'BRAND', reportName: 'Brand Standards' },
];

/** Line managers have one more tab. */
const tabs: Handler = ({ employee }): Answers['configDetails'] => ({
  reportTabs: employee.storeId.length > 1 ? TABS : TABS.slice(0, 3),
});

const monthsBefore = (now: Date, count: number) =>
  new Date(Date.UTC(now.getUTCFullYear(), now.getUTCMonth() - count, 15));

const reportsOf = (storeId: string, reportType: string, now: Date): Report[] => {
  const { reportName } = TABS.find((tab) => tab.reportType === reportType) ?? {};
  // There are no reports of this kind.
  if (!reportName || reportType === 'PEST_CONTROL') return [];
  const count = 3 + (Number(storeId.slice(3)) % 4);
  return Array.from({ length: count }, (_, index) => {
    const time = monthsBefore(now, index + 1);
    const month = time.toLocaleString('en', { month: 'long' }).toLowerCase();
    return {
      fileName: `${reportName.toLowerCase()} report of ${storeId}`,
      month,
      year: String(time.getFullYear()),
      s3KeyPath: `audits/${storeId}/${reportType}/food & service ${month}.pdf`,
    };
  });
};

const list: Handler = ({ employee, body, now }): Answers['auditListDetails'] => {
  const { storeId } = storeFor(employee, body.storeId);
  const date = monthsBefore(now, 1).toLocaleDateString('en-GB', { dateStyle: 'medium' });
  return {
    lastUpdated: `Last updated on ${date}`,
    reportsDetailList: reportsOf(storeId, body.reportType, now),
  };
};

/** All reports look the same. Messages may also link to other documents. */
const report: Handler = ({ employee, query, now }) => {
  const { key = '' } = query;
  const [, storeId, reportType] = key.split('/');
  const isReport =
    key.startsWith('audits/') &&
    reportsOf(storeFor(employee, storeId).storeId, reportType, now).some(
      ({ s3KeyPath }) => s3KeyPath === key,
    );
  const document = documents[isReport ? 'samples/hygiene guide.pdf' : key];
  return document
    ? new FileAnswer(document.bytes, document.type)
    : refuseWith(404, 404, 'Document not found');
};

export const mysteryAuditRoutes: Route[] = [
  route('gateway', 'GET', '/document-service/v1/reports/tabs/user/{userId}', asSelf(tabs)),
  route('gateway', 'POST', '/document-service/v1/reports/list', list),
  route('gateway', 'GET', '/document-service/v1/reports/get-report', report),
];
