import type { Attachment } from '@/components/files/addedFiles';

/** The store of a visit. */
export type VisitedStore = { storeId: string; address?: string };

/** Strings, because the servers expect them. */
export type Coordinates = Partial<{ latitude: string | null; longitude: string | null }>;

/** `position` is the phone's, because another employee's sign-in clears the state. */
export type BegunVisit = VisitedStore & { begunAt: number; position?: Coordinates };

export type LinkedTask = Partial<{
  taskId: string;
  title: string;
  assignees: Partial<{ recipientId: string }>[];
}>;
/** Only tickets have a type. */
export type LinkedTicket = Partial<{ ticketId: string; title: string; ticketType: string }>;
export type LinkedAction = LinkedTask & LinkedTicket;

export interface VisitNotes {
  brightSpots: string;
  setbacksAndChallenges: string;
  growthIdeas: string;
  /** Visible only to the visitor. */
  privateNotes: string;
}

/** All times are in the stores' local time, whatever zone they have. */
export type Visit = Partial<
  VisitNotes & {
    visitId: string;
    storeId: string;
    storeAddress: string;
    /** Some records use this instead of `storeAddress`. */
    address: string;
    visitorId: string;
    visitorName: string;
    visitorRole: string;
    startTime: string;
    endTime: string;
    totalStoresAssociated: number;
    /** Whether it was started at the store. */
    geoFencingData: boolean;
    attachments: Attachment[];
    associatedTasks: LinkedTask[];
    associatedTickets: LinkedTicket[];
  }
> &
  Coordinates;

export interface StartBody extends Coordinates {
  storeId?: string;
  storeAddress?: string;
  visitorId?: string;
  visitorName?: string;
  visitorRole?: string;
  startTime: string;
  totalStoresAssociated: number;
}

export interface VisitBody extends StartBody, VisitNotes {
  /** Missing until the server has started the visit. */
  visitId?: string;
  endTime?: string;
  attachments: Attachment[];
  associatedTasks: LinkedTask[];
  associatedTickets: LinkedTicket[];
}

export type OngoingStatus = Partial<{
  onGoingVisitStatus: boolean;
  storesCovered: number | null;
  /** The open visit. */
  storeVisitResponse: Visit;
}>;

/** The part of a created task that visits store. */
export type CreatedTask = Partial<{
  notificationId: string;
  message: Partial<{ title: string }>;
  recipients: LinkedTask['assignees'];
}>;

/** A linked task with the details for its sheet. */
export type VisitTask = CreatedTask &
  Partial<{
    taskCategory: string;
    message: Partial<{
      title: string;
      messageDetail: string;
      isCritical: boolean;
      attachments: Attachment[];
      dueDateTime: string;
    }>;
    sender: Partial<{ senderId: string; name: string }>;
    recipients: Partial<{ recipientId: string; acknowledgement: string }>[];
  }>;

/** A period for the managers' views. */
export type VisitPeriod = Partial<{ id: number; name: string; value: string }>;

export interface Page<Row> {
  content?: Row[];
  number?: number;
  totalPages?: number;
  totalElements?: number;
  last?: boolean;
}

export type VisitedManager = Partial<{
  name: string;
  role: string;
  area: string;
  empId: string;
  storeId: string;
  visitsMade: number;
  storesCovered: number;
}>;

export type StoreWithVisits = Partial<{
  storeId: string;
  storeAddress: string;
  address: string;
  visitsMade: number;
  managersVisited: number;
}>;

/** For one store, one manager or all stores. */
export type VisitFigures = Partial<{
  numberOfVisitsMade: number;
  numberOfDifferentVisitors: number;
  storesCovered: number;
  totalStores: number;
  role: string;
  area: string;
}>;

export type ReporteeFigures = Partial<{
  numberOfReportees: number;
  visitsMade: number;
  storesCovered: number;
  totalStores: number;
}>;

export type ManagerPerformance = Partial<{
  id: string;
  name: string;
  area: string;
  visits: number;
  averageTime: string;
  storesCovered: number;
  role: string;
  empId: string;
}>;

export type LevelSummary = Partial<{
  visitsMade: number;
  storesCovered: number;
  avgVisitTime: string;
  performanceList: ManagerPerformance[];
}>;

export type VisitsDashboard = Partial<{
  numberOfStores: number;
  numberOfReportees: number;
  cm: LevelSummary;
  cbh: LevelSummary;
}>;

export type OloInsight = Partial<{ closedDurationInHours: number; offRequests: number }>;
