/*
 * Loads a manager's team in steps and passes the result to the filters and the list. The quarter
 * leads to the designations, the designation to the ranges of payouts, and the range to the pages
 * of people. Choices come from the store, but each is checked against the loaded entries before
 * the next step uses it.
 */
import { getLoggedInEmpId } from '@/core/session';
import { isEmpty } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import { useAppState, useFields } from '@/state/hooks';
import { usePages, useRequest } from '@/state/useRequest';
import { findFailure, useQuarters } from '../helpers';
import { IncentivesErrorOrNoDataView } from '../IncentivesErrorOrNoDataView';
import type { QuarterId } from '../records';
import {
  getChosenPlace,
  getIncentiveSlabsRange,
  getMyReporteesDetails,
  getUserHierarchyDetails,
} from '../state';
import { FilterSection } from './FilterSection';
import { ReporteesList } from './ReporteesList';

const PAGE = 10;

interface Props {
  selectedQuarter: QuarterId;
  showRemoveFiltersNotification: () => void;
}

/** The incentives of a manager's team, for one designation and one range of payouts at a time. */
export const MyReporteesView = ({ selectedQuarter, showRemoveFiltersNotification }: Props) => {
  // Shared by the requests below, each of which adds the choices that its own answer depends on.
  const about = [getLoggedInEmpId(), selectedQuarter];
  const quarterId = selectedQuarter;
  const quarters = useQuarters();
  const place = useAppState(getChosenPlace);
  const chosen = useFields(
    'storeIncentivesState',
    'selectedReporteesRole',
    'selectedIncentiveSlab',
    'myReporteesDetails',
  );

  const hierarchy = useRequest(
    'storeIncentivesState',
    'userRoleHierarchyDetails',
    quarterId !== '' && (() => getUserHierarchyDetails({ quarterId })),
    about,
  );
  const roles = asList(hierarchy.data.designationResponses);
  const { designations_name: chosenRole } = chosen.selectedReporteesRole;
  // A stored designation may not exist in this quarter, so the first one is the fallback. With no
  // designations at all it is undefined, and neither ranges nor people are requested.
  const role = roles.find((one) => one.designations_name === chosenRole) ?? roles[0];
  const reporteeRole = role?.designations_name ?? undefined;

  const ranges = useRequest(
    'storeIncentivesState',
    'incentiveSlabsRangeDetails',
    role && (() => getIncentiveSlabsRange({ quarterId, reporteeRole })),
    [...about, reporteeRole],
  );
  const slabs = ranges.data;
  const slab = slabs.find(({ name }) => name === chosen.selectedIncentiveSlab.name) ?? slabs[0];

  // The count comes from the latest page and tells below when to stop.
  const { employeeCount, status } = chosen.myReporteesDetails;
  // Pages count from 0 here and from 1 on the server. With 25 employees, pages 0, 1 and 2 are
  // requested, as 20 < 25, but page 3 is not, as 30 is too many. Page 0 ignores the count, which
  // may stem from an earlier selection.
  const people = usePages(
    'storeIncentivesState',
    'myReporteesList',
    slab &&
      ((page) =>
        (page === 0 || page * PAGE < (employeeCount ?? Number.POSITIVE_INFINITY)) &&
        getMyReporteesDetails({
          quarterId,
          reporteeRole,
          slab: slab.name ?? undefined,
          ...place,
          pageNo: page + 1,
          pageSize: PAGE,
        })),
    [...about, reporteeRole, slab?.name, place],
  );

  // The team can be requested only after all the others have been loaded.
  const missing = [quarters, hierarchy, ranges].find(
    ({ isLoading, error }) => isLoading || !isEmpty(error),
  );
  // An unfinished or failed earlier step stands in for the team: the list gets its state and its
  // reload, and no people, so none of a former selection remain visible.
  const { isLoading, error, reload } = missing ?? people;
  const failure = findFailure(quarters, hierarchy, ranges, people);
  return (
    <>
      <FilterSection
        selectedQuarter={selectedQuarter}
        roles={roles}
        role={role}
        slabs={slabs}
        slab={slab}
        hierarchy={quarterId ? hierarchy : quarters}
        ranges={ranges}
        isLoading={isLoading}
        showRemoveFiltersNotification={showRemoveFiltersNotification}
      />
      <ReporteesList
        request={missing ? { ...people, list: [], isLoading, error, reload } : people}
        status={status}
        selectedQuarter={selectedQuarter}
        failure={failure && <IncentivesErrorOrNoDataView {...failure} />}
      />
    </>
  );
};
