import { memo, useMemo, useState } from 'react';
import { SearchBar } from '@/components/inputs/SearchBar';
import { PagedList } from '@/components/lists/PagedList';
import { getText } from '@/core/texts';
import { inOnePage, useRequest } from '@/state/useRequest';
import { openAllOfManager } from '../doors';
import type { VisitedManager } from '../records';
import { getVisitedManagersList } from '../state';
import { openLastOfManager } from './openReport';
import { useQuestion } from './period';
import { listStyles } from './styles';
import { type ListProps, VisitsCard } from './VisitsCard';

const ReporteeRow = memo(({ manager }: { manager: VisitedManager }) => {
  const { name = '', role = '', area, visitsMade, storesCovered } = manager;
  return (
    <VisitsCard
      title={`${name}- ${role}${area ? `, ${area}` : ''}`}
      figures={[
        { label: getText('visitedMade'), value: visitsMade },
        { label: getText('storesCovered'), value: storesCovered },
      ]}
      onViewAll={() => openAllOfManager(manager)}
      onViewLast={() => openLastOfManager(manager)}
    />
  );
});

const filterReportees = (managers: VisitedManager[], text: string) => {
  const searched = text.trim().toLowerCase();
  return text ? managers.filter(({ name }) => name?.toLowerCase().includes(searched)) : managers;
};

/** The people with visits in the period. */
export const ReporteesList = ({ children, onReload }: ListProps) => {
  const { empId, recordPeriod, stores, role } = useQuestion();
  const [searchText, setSearchText] = useState('');
  const request = useRequest(
    'storeBeatState',
    'visitedManagersData',
    empId && (() => getVisitedManagersList({ empId, recordPeriod, stores, role })),
    [empId, recordPeriod],
  );
  const { managerDetails = [] } = request.data;
  const list = useMemo(
    () => filterReportees(managerDetails, searchText),
    [managerDetails, searchText],
  );
  const reload = () => {
    request.reload();
    onReload();
  };
  return (
    <PagedList
      testID="visitingReportees"
      request={inOnePage({ ...request, reload }, list)}
      emptyText={getText('noVisits')}
      keyExtractor={({ empId: id }, index) => id ?? String(index)}
      renderItem={({ item }) => <ReporteeRow manager={item} />}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={
        <>
          {children}
          <SearchBar
            searchBarLabel={getText('searchWithNamePlaceholder')}
            onSearch={setSearchText}
          />
        </>
      }
      contentContainerStyle={listStyles.content}
    />
  );
};
