import type { ComponentType } from 'react';
import type { AppState } from './store';
import type { Picture } from './theme/images';

/** The props of all widgets on the home. */
export interface HomeWidgetProps {
  /** Counts the refreshes of the home. A widget that failed to draw tries again when it changes. */
  refreshes: number;
  /** Refreshes the whole home, as pulling it does. */
  refresh: () => void;
}

export interface HomeRequestsProps extends HomeWidgetProps {
  /** True if all stores of an area are shown instead of a single one. */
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
  // Only on the old home
  | 'sales'
  // A tab of `sales`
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

/** What features open from the home's tabs and tiles. */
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

/** Where a tab or a tile leads. The first two are the home's own. */
export type HomeTarget = 'Home' | 'More' | HomeDoor;

/** An icon in the home's header with the number of unread entries. */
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
    /**
     * Mounted while the home is open. It draws nothing itself, but may open a question, for
     * example.
     */
    homeWork?: ComponentType;
    homeInboxes?: { announcements?: HomeInbox; notifications?: HomeInbox };
  }
}
