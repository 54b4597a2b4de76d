/*
 * Splits the stores of one checklist by completion or by compliance on the day in weekDate. One
 * request brings all four lists. The metric and the tab only select which of them ReportRows
 * shows, so they aren't part of the request. A tap on a store opens its trend and passes on
 * whether the compliance tabs were shown.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { TabBar } from '@/components/lists/TabBar';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useTabVisits } from '@/components/useTabVisits';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { useAppState, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { ReportRow, StoresWithScores } from '../records';
import { formattedDate, searchStores } from '../reportRules';
import { DAY } from '../rules';
import { fetchAllStoresData, useStoreIds } from '../state';
import { CardView, storeLine } from './CardView';
import { ReportHead } from './filled/ReportHead';
import { ReportRows } from './ReportRows';
import { useToday } from './useToday';

/**
 * These translated texts are the keys of TABS, the labels of the options and the values of
 * `metric` at once, so all of them have to use the same constants.
 */
const COMPLETION = getText('completion');
const COMPLIANCE = getText('compliance');

/** The tabs for each metric, and what they list. */
const TABS: Record<string, [string, keyof StoresWithScores][]> = {
  [COMPLETION]: [
    [getText('complete'), 'completedList'],
    [getText('not_complete'), 'notCompletedList'],
  ],
  [COMPLIANCE]: [
    [getText('compliant'), 'complianceList'],
    [getText('not_compliant'), 'notComplianceList'],
  ],
};

/** The stores that have or haven't filled a checklist on a day, or their scores. */
export const TabSection = () => {
  const { checklistName = '', checklistType } = useParams('TabSection');
  const store = useAppState(getStoreID);
  const storeIds = useStoreIds();
  const { weekDate } = useFields('ChecklistState', 'weekDate');
  useToday();
  const [metric, setMetric] = useState(COMPLETION);
  // An index rather than a title, so it survives a change of metric: "not_complete" at index 1
  // becomes "not_compliant". This needs the same number of tabs for each metric, or the lookup
  // below would find nothing to unpack.
  const [tab, setTab] = useState(0);
  const titles = TABS[metric].map(([title]) => title);
  // For compliance and index 1, `list` is "notComplianceList", the field to read from the answer.
  // The title is also the key of ReportRows, so another tab starts with an empty search.
  const [title, list] = TABS[metric][tab];
  useTabVisits(title);
  // With a score, each card has a ring with complianceScore, else score, else 0. Without one,
  // completed stores get an arrow and the others neither ring nor arrow.
  const hasScore = metric === COMPLIANCE;

  const asked = { storeIds, checklistName, checklistType, date: dayjs(weekDate).format(DAY) };
  const request = useRequest(
    'ChecklistState',
    'allStoreData',
    () => fetchAllStoresData(asked),
    Object.values(asked),
  );

  // The row supplies the store. The name and type come from this screen's parameters, as a row may
  // lack both.
  const open = (item: ReportRow) =>
    navigate(NAVIGATION.DMTRENDCHART, {
      item,
      checklistName,
      checklistType,
      isFromCompliance: hasScore,
    });

  return (
    <ScreenContainerHOC flexValue={0.15}>
      <ReportHead
        title={checklistName}
        locationCode={store}
        metrics={{ options: [COMPLETION, COMPLIANCE], selected: metric, onSelect: setMetric }}
      />
      <TabBar tabs={titles} selected={title} onSelect={(name) => setTab(titles.indexOf(name))} />
      <ReportRows
        key={title}
        request={request}
        rows={request.data[list]}
        search={searchStores}
        searchLabel={getText('search_store_name')}
        renderRow={(row) => (
          <CardView
            title={row.checklistName ?? storeLine(row.storeId)}
            lines={[
              row.checklistName && storeLine(row.storeId),
              formattedDate(row.lastFilledDate, 'DD MMM YYYY'),
              row.storeAddress,
            ]}
            percent={hasScore ? (row.complianceScore ?? row.score ?? 0) : undefined}
            // Without a filled checklist there is nothing to open.
            onPress={list === 'notCompletedList' ? undefined : () => open(row)}
          />
        )}
      />
    </ScreenContainerHOC>
  );
};
