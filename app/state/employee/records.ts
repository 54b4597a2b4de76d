import type { EmployeeStore } from '@/core/session';

export interface Employee {
  employeeCode: string;
  appRole: string;
  hrisrole?: string;
  employeeName?: string;
  emailId?: string;
  contactDetails?: string;
  storeId: string[];
  stores: EmployeeStore[];
  storesWithName: EmployeeStore[];
}

/** A channel of a store that takes orders online. */
export interface ChannelStatus {
  channelName: string;
  status: 'ON' | 'OFF';
  /** Minutes. */
  stopFor: number;
  actionTimeStamp: number | string;
  /** Seconds, by the server's clock. */
  remainingTime?: number | null;
  /** When it may take orders again, by the phone's clock. */
  end?: number;
}

export interface StoreStatus {
  storeId: string;
  channelStatus?: ChannelStatus[];
  requestId?: string | null;
  requestStatus?: string | null;
  oloEnabled?: boolean;
}

export type Period = 'thisWeek' | 'thisMonth' | 'lastMonth';
