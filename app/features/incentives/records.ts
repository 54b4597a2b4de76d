import type { Sent } from '@/network/request';

export type Quarter = Sent<{ id: string | number; name: string }>;

/** Of a quarter that is chosen; the empty text while none is. */
export type QuarterId = string | number;

/** As the server writes them; the last two are percentages, or "-". */
export type KpiFigures = Sent<{
  target: string | number;
  actual: string | number;
  achievement: string | number;
  incentive: string | number;
}>;

export type KpiMonth = KpiFigures & Sent<{ month: string }>;

export type Kpi = KpiFigures &
  Sent<{
    kpiName: string;
    /** Whether an estimate counts it. */
    calculate: boolean;
    lastUpdatedOn: string;
    monthlyDetails: KpiMonth[];
  }>;

/** What somebody earns in a quarter on top. */
export type Incentive = Sent<{
  status: string;
  overallPayoutIncentive: string | number;
  lastUpdatedOn: string;
  disclaimerText: string;
  /** Moved to another place during the quarter. */
  transferCase: boolean;
  kpis: Kpi[];
}>;

export type Designation = Sent<{ designations_name: string; employee_count: number }>;

/** A range of payouts, and how many people get one within it. */
export type Slab = Sent<{ name: string; count: number }>;

export type Reportee = Sent<{
  EmployeeId: string | number;
  EmployeeName: string;
  StoreId: string;
  Region: string;
  Circle: string;
  OverallPayoutIncentive: string | number;
}>;

export type ReporteePage = Sent<{
  tvrEmployees: Reportee[];
  /** Of all pages. */
  employeeCount: number;
  status: string;
}>;

export type Region = Sent<{ regionName: string }>;
export type Circle = Sent<{ circleName: string }>;
export type Cluster = Sent<{ clusterName: string }>;
