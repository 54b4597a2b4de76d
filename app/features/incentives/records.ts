import type { Sent } from '@/network/request';

export type Quarter = Sent<{ id: string | number; name: string }>;

/** The id of a quarter; "" if none is selected. */
export type QuarterId = string | number;

/** As formatted by the server; the last two are percentages or "-". */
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
    /** Whether it counts in estimates. */
    calculate: boolean;
    lastUpdatedOn: string;
    monthlyDetails: KpiMonth[];
  }>;

/** An employee's incentive for a quarter. */
export type Incentive = Sent<{
  status: string;
  overallPayoutIncentive: string | number;
  lastUpdatedOn: string;
  disclaimerText: string;
  /** The employee has moved to another place during the quarter. */
  transferCase: boolean;
  kpis: Kpi[];
}>;

export type Designation = Sent<{ designations_name: string; employee_count: number }>;

/** A range of payouts and the number of people in it. */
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
  /** The total of all pages. */
  employeeCount: number;
  status: string;
}>;

export type Region = Sent<{ regionName: string }>;
export type Circle = Sent<{ circleName: string }>;
export type Cluster = Sent<{ clusterName: string }>;
