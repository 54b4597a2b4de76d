import type {
  Headline,
  HourlyTrend,
  KpiRow,
  KpiTile,
  RiderStats,
} from '@/components/dashboards/records';
import type { TimeSlot as Slot } from '@/core/utils/dashboard';
import type { Sent } from '@/network/request';

export type { RiderStats };

// The home's cards

export type HomeCard<Row> = Sent<{ cardTitle: string; cardData: Row[] }>;
export type TotalSales = HomeCard<Headline> & Sent<{ refreshInfo: string }>;

/** For key figures and discounts. */
export type ComparedFigure = Sent<{
  label: string;
  salesToday: string;
  salesVariation: string;
  salesLW: string;
  varianceColor: string;
}>;

export type Cancelled = Sent<{
  label: string;
  cancelValuePercentage: string;
  cancelledValueToday: string;
  cancelValueVariation: string;
  varianceColor: string;
  cancelledSalesBySource: Sent<{ id: string; source: string; cancelledPercentage: string }>[];
}>;

export type Delivered = Sent<{
  key: string;
  orders: string;
  totalOrdersPercentage: string;
  orderVariation: string;
  varianceColor: string;
}>;

// The sections of the daily screen

/** The number of stores and the time of the last update. */
export type Covered = Sent<{ totalStores: number; refreshInfo: string }>;

export type SalesCard = Covered & Sent<{ bookedSales: Headline; kpiCards: KpiTile[] }>;
export type SalesTrend = Sent<{ hourlyTrendScore: HourlyTrend }>;
export type SalesBySource = Sent<{ bySource: KpiRow }>;
export type SalesByChannel = Sent<{ byChannels: KpiRow }>;

export type CancelCard = Sent<{ cancelDetails: Covered & Sent<{ cancelledSales: Headline }> }>;
export type CancelBySource = Sent<{ bySourceData: KpiRow }>;
export type CancelReason = Sent<{
  id: number;
  reasonName: string;
  orders: number;
  cancelledValue: string;
  relatedData: Sent<{ id: number; storeId: string; storeAddress: string; orders: number }>[];
}>;
export type CancelReasons = Sent<{ title: string; totalStores: number; reasons: CancelReason[] }>;

export type DeliveryCard = Covered & Sent<{ deliveryDetails: Headline; kpiCards: KpiTile[] }>;
export type DeliveryTimes = Sent<{
  title: string;
  deliveryTimeCardsData: KpiTile[];
  relatedData: ShareSlot[];
}>;
/** Tiles with a title. The field with the tiles depends on their kind. */
export type TitledTiles = Sent<{
  title: string;
  otherDeliveryKpiData: KpiTile[];
  bulkOrderKpiData: KpiTile[];
  requestedData: KpiTile[];
}>;

/** An hourly share. */
export type ShareBar = Sent<{
  time: string;
  barColor: string;
  barPercentage: string;
  currentScore: string | number;
}>;
export type ShareChart = Sent<{ header: string; currentPercentage: string; chartData: ShareBar[] }>;
/** Some slots use another field for the same list. */
export type ShareSlot = Sent<{
  timeRange: string;
  hourlyData: ShareChart[];
  hourlyDataList: ShareChart[];
}>;

export type DiscountCard = Covered & Sent<{ details: Headline }>;
export type DiscountBySource = KpiRow;

// Filters

export type StoreEntry = Sent<{ storeId: string; storeDesc: string; storeAddress: string }>;
export type City = Sent<{ city: string; storeDataList: StoreEntry[] }>;
export type Circle = Sent<{ circle: string; cityDetailList: City[] }>;
export type Region = Sent<{ region: string; circleDetailList: Circle[] }>;

export type Manager = Sent<{
  id: number;
  employeeCode: string;
  name: string;
  role: string;
  stores: Sent<{ storeId: string }>[];
}>;

export type TimeSlot = Slot & { id?: number };
/** By business day ("DD-MM-YYYY"), in the order of the list. */
export type DateList = Sent<{ timeSlots: Record<string, TimeSlot[]> }>;
