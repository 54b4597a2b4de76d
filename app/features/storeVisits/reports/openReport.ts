import { NAVIGATION, navigate } from '@/core/navigation';
import type { ParamsOf } from '@/core/navigation/routes';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import type { StoreWithVisits, Visit, VisitedManager } from '../records';
import { getSelectedPeriod } from '../texts';
import { getVisitPeriod } from './period';

type Params = ParamsOf<'VisitReportView'>;

const open = (params: Params['params'], kind: Partial<Params>) =>
  navigate(NAVIGATION.VISIT_REPORT_VIEW, {
    params: {
      empId: getLoggedInEmpId() ?? '',
      recordPeriod: getSelectedPeriod(getVisitPeriod(getStore().getState())),
      ...params,
    },
    myReport: false,
    isStoreView: false,
    from: '',
    ...kind,
  });

/** `from` decides where the sheet leads when it closes. */
export const openReport = ({ storeId, visitId }: Visit, from = '') =>
  open({ storeId, visitId }, { myReport: true, from });

/** Opens the last visit to a store. */
export const openLastOfStore = ({ storeId }: StoreWithVisits) =>
  open({ storeId }, { isStoreView: true });

/** Opens a manager's last visit. */
export const openLastOfManager = ({ storeId, empId }: VisitedManager) =>
  open({ storeId, empId }, {});
