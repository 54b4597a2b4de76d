import type { ComponentType } from 'react';
import type { AppState } from './store';
import type { Picture } from './theme/images';

/** What every widget of the home gets. */
export interface HomeWidgetProps {
  /** Counts the refreshes of the home. A widget that failed to draw tries again when it changes. */
  refreshes: number;
  /** Refreshes the whole home, as pulling it does. */
  refresh: () => void;
}

export interface HomeRequestsProps extends HomeWidgetProps {
  /** Shown for all stores of an area at once, under the tabs of the requests. */
  isAllStores: boolean;
}

/**
 * The widgets that the home has a place for. `column.ts` of the home decides which role sees them.
 */
export type HomeWidgetName =
  | 'requests'
  | 'approval'
  | 'countdown'
  | 'inventory'
  | 'inventoryInsights'
  | 'performance'
  | 'checklists'
  | 'visits'
  | 'csat'
  | 'tasks'
  | 'announcements'
  // Of the older arrangement
  | 'sales'
  // A tab of the sales
  | 'aggregatedSales'
  | 'channels'
  | 'channelCounts'
  | 'deliveries'
  | 'inventoryStatus'
  | 'checklistSummary'
  | 'truckTracker'
  | 'latestAnnouncements';

/** What can be requested for a store: the sections of the requests widget, top to bottom. */
export type HomeRequestsName = 'olo' | 'inventory' | 'rainMode';

/** What the tabs, the module tiles and the create tiles open: their `redirection`. */
export type HomeDoor =
  | 'Daily'
  | 'Aggregated'
  | 'Announcement'
  | 'OLO'
  | 'Inventory'
  | 'Checklists'
  | 'RealTimeOrders'
  | 'C-SAT'
  | 'StoreVists'
  | 'DeliveryRestrictions'
  | 'Helpdesk'
  | 'TaskManagement'
  | 'TruckTracker'
  | 'Incentives'
  | 'MysteryAudit'
  | 'CreateTasks'
  | 'CreateAnnouncements'
  | 'StartStoreVisit'
  | 'NewTicket'
  | 'TurnOffOLO'
  | 'TurnOffInventory'
  | 'RestrictDelivery';

/** A picture in the home's header with the number of unread things behind it. */
export interface HomeInbox {
  label: string;
  icon: Picture;
  count: (state: AppState) => number | undefined;
  isLoading: (state: AppState) => boolean;
  open: () => void;
}

declare module './feature' {
  interface Feature {
    /** A widget with nothing to show returns null, so that no empty box is left. */
    homeWidgets?: Partial<Record<HomeWidgetName, ComponentType<HomeWidgetProps>>>;
    homeRequests?: Partial<Record<HomeRequestsName, ComponentType<HomeRequestsProps>>>;
    /** Tabs and tiles that no feature opens are left out. */
    homeDoors?: Partial<Record<HomeDoor, () => void>>;
    /** Runs while the home is open and draws nothing, such as a question that comes up there. */
    homeWork?: ComponentType;
    homeInboxes?: { announcements?: HomeInbox; notifications?: HomeInbox };
  }
}
