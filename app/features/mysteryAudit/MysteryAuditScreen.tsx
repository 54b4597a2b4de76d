import { useId, useState } from 'react';
import { Loader } from '@/components/lists/Answer';
import { Screen } from '@/components/Screen';
import { getLoggedInEmpId } from '@/core/session';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { AuditListingScreen } from './AuditListingScreen';
import { MysteryAuditHeader } from './MysteryAuditHeader';
import { ReportTabs } from './ReportTabs';
import { fetchMysteryAuditConfig, fetchMysteryAuditListing } from './state';

/** Used if the server lists no kinds of reports. */
const DEFAULT_TYPE = 'AUDIT';

/** The audit reports of a store, by kind. */
export const MysteryAuditScreen = () => {
  const { selectedStoreForMysteryAudit: storeId } = useFields(
    'mysteryAuditState',
    'selectedStoreForMysteryAudit',
  );
  const employeeId = getLoggedInEmpId();
  // Part of the request's subject, so that each visit waits for its own answer.
  const visit = useId();
  const config = useRequest(
    'mysteryAuditState',
    'configDetails',
    () => fetchMysteryAuditConfig({ employeeId }),
    [employeeId, visit],
  );
  const tabs = (config.data?.reportTabs ?? []).filter((tab) => tab.reportType);
  const [chosen, choose] = useState<string>();
  const { reportType = DEFAULT_TYPE } =
    tabs.find((tab) => tab.reportType === chosen) ?? tabs[0] ?? {};
  const list = useRequest(
    'mysteryAuditState',
    'auditListDetails',
    !config.isLoading && storeId && reportType
      ? () => fetchMysteryAuditListing({ storeId, reportType })
      : null,
    [storeId, reportType],
    { atFocus: true },
  );
  // Without tabs their request may have failed. The list is loaded after it.
  const reload = tabs.length ? list.reload : config.reload;

  return (
    <Screen>
      <MysteryAuditHeader
        isLoading={config.isLoading || list.isLoading}
        lastUpdated={list.data?.lastUpdated}
      />
      {config.isLoading ? (
        <Loader />
      ) : (
        <>
          <ReportTabs
            tabs={tabs}
            selected={reportType}
            disabled={list.isLoading}
            onSelect={choose}
          />
          <AuditListingScreen request={{ ...list, reload }} />
        </>
      )}
    </Screen>
  );
};
