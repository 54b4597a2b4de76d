import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { ServerError } from '@/network/apiClient';
import { requestAction, type Sent } from '@/network/request';
import { NO_REQUESTS } from '@/state/requests';
import { defineSlice } from '@/state/slice';

/** A kind of report. */
export type ReportTab = Sent<{ reportType: string; reportName: string }>;

export type Report = Sent<{
  fileName: string;
  month: string;
  year: string | number;
  /** The path of the PDF. */
  s3KeyPath: string;
}>;

type Config = Sent<{ reportTabs: ReportTab[] }>;
type AuditList = Sent<{ lastUpdated: string; reportsDetailList: Report[] }>;

interface MysteryAuditState {
  isConfigLoading: boolean;
  configDetails: Config | null;
  configError: ServerError;
  isLoading: boolean;
  auditListDetails: AuditList | null;
  auditListError: ServerError;
  selectedStoreForMysteryAudit: string | null;
}

declare module '@/core/store' {
  interface AppState {
    mysteryAuditState: MysteryAuditState;
  }
}

const initial: MysteryAuditState = {
  isConfigLoading: true,
  configDetails: null,
  configError: {},
  isLoading: true,
  auditListDetails: null,
  auditListError: {},
  selectedStoreForMysteryAudit: null,
};

export const mysteryAuditSlice = defineSlice<MysteryAuditState>({
  name: 'mysteryAuditState',
  chosenStores: ['selectedStoreForMysteryAudit'],
  initial,
  omitsNulls: true,
  requests: [
    {
      type: 'FETCH_AUDIT_CONFIG',
      results: { loader: 'FETCH_AUDIT_CONFIG_REQUEST' },
      data: 'configDetails',
      loader: 'isConfigLoading',
      error: 'configError',
      empty: null,
    },
    {
      type: 'FETCH_AUDIT_LIST',
      results: { loader: 'FETCH_AUDIT_LIST_REQUEST' },
      data: 'auditListDetails',
      loader: 'isLoading',
      error: 'auditListError',
      empty: null,
      fresh: true,
    },
  ],
  on: {
    SET_SELECTED_STORE_FOR_MYSTERY_AUDIT: (_, { data }) => ({ selectedStoreForMysteryAudit: data }),
    [LOGOUT_ACTION_SUCCESS]: () => ({ ...initial, ...NO_REQUESTS }),
  },
});

export const fetchMysteryAuditConfig = (variables: { employeeId: string | null }) =>
  requestAction('FETCH_AUDIT_CONFIG', { variables });
export const fetchMysteryAuditListing = (data: { storeId: string; reportType: string }) =>
  requestAction('FETCH_AUDIT_LIST', { data });
export const setSelectedStoreForMysteryAudit = (data: string | null) => ({
  type: 'SET_SELECTED_STORE_FOR_MYSTERY_AUDIT',
  data,
});
