import type { ComponentType } from 'react';
import type { AppState } from './store';
import type { Picture } from './theme/images';

/** What every widget of the home gets. */
export interface HomeWidgetProps {
  /** Grows with each refresh: what could not be drawn is tried again. */
  refreshes: number;
  /** Refreshes the whole home, as pulling it does. */
  refresh: () => void;
}

export interface HomeRequestsProps extends HomeWidgetProps {
  /** Shown for all stores of an area at once, under the tabs of the requests. */
  isAllStores: boolean;
}

/** The widgets that the home knows a place for: which role sees them where is its own affair. */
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
    /** A widget that has nothing to show draws nothing: no empty box. */
    homeWidgets?: Partial<Record<HomeWidgetName, ComponentType<HomeWidgetProps>>>;
    homeRequests?: Partial<Record<HomeRequestsName, ComponentType<HomeRequestsProps>>>;
    /** Tabs and tiles that no feature opens are left out. */
    homeDoors?: Partial<Record<HomeDoor, () => void>>;
    /** What the feature does while the home is there, such as asking a question. Draws nothing. */
    homeWork?: ComponentType;
    homeInboxes?: { announcements?: HomeInbox; notifications?: HomeInbox };
  }
}
