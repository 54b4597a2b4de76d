/** The records of checklists and audits. Flags are strings, such as "Y". */

/** "DD-MM-YYYY" */
type Day = string;
/** "DD-MM-YYYY hh:mm A" in local time, or "NA". */
type Moment = string;

export interface Question {
  id: string | number;
  /** The question's type. May be unknown to this version. */
  identifier: string;
  label?: string;
  placeholder?: string;
  isMandatory?: string;
  /** A string, a number or a list of strings, depending on the type. */
  inputValue?: unknown;
  /** For signatures. */
  inputValues?: string[];
  values?: string[];
  minValue?: number | string;
  /** "NA" means no upper limit. */
  maxValue?: number | string;
  defaultValue?: number | string;
  /** The default of a text. */
  value?: string;
  inputType?: string;
  maxLength?: number;
  /** The reached and the possible score in audits. */
  inputScore?: string;
  scoring?: string;

  /** The app stores addresses here. Null is a lost photo. */
  imagesUploaded?: (string | null)[];
  /** "Checked": only new photos, none from the gallery. */
  isOnlyCameraEvidence?: string;
  sampleFile?: string[];

  /** Nested questions for the first value, for the second value, and below a heading. */
  detailsYes?: Question[];
  detailsNo?: Question[];
  details?: Question[];

  /** For choices with photos and comments. The lists contain the values that need them. */
  allowImageUpload?: boolean | string;
  imageUploadMandatory?: string[];
  imageUpload?: Question;
  allowComments?: boolean | string;
  commentsMandatory?: string[];
  comment?: Question;
}

/** The questions are in `items` in requests and in `data` in the app. */
export interface Section {
  sectionName: string;
  items?: Question[];
  data?: Question[];
}

export interface ChecklistHeader {
  ChecklistName: string;
  StartDate?: Moment;
  CutOffDate?: Moment;
  /** "Allow": can also be filled after the deadline. */
  ProcessPostCutOff?: string;
  CheckListType?: string;
  CurrentStatus?: string;
}

export interface ChecklistDetails {
  /** "direct-questions" has `items`, all others have `sections`. */
  ContentType?: string;
  items?: Question[];
  sections?: Section[];
}

export interface ScoreDetails {
  overallScore?: number;
  totalScore?: number;
}

export interface ChecklistDocument {
  Header: ChecklistHeader;
  ChecklistDetails: ChecklistDetails;
  /** The first one decides whether the sections need to be filled. */
  ConditionalQuestions?: Question[];
  ExecuterDatails?: { Date: Day; Name?: string; EmpID?: string };
  scoreDetails?: ScoreDetails;
}

/** The body that saves a checklist or one section. */
export interface Submission {
  role: string;
  storeId: string;
  date: Day;
  checklistBody: ChecklistDocument;
}

export interface SaveReply {
  success?: boolean;
  description?: string;
}

export interface ToDoItem {
  /** Only in the to-do list, not in the summary. */
  id?: string | number;
  checklistName: string;
  frequency?: string;
  /** "Checked": can be filled several times. */
  isMultiRecordsAllowed?: string;
  currentStatus?: string;
  startDate?: Moment;
  cutOffDate?: Moment;
  /** "NA" if there is no limit. */
  startTime?: string;
  cutOffTime?: string;
  processPostCutOff?: string;
  /** The stores with a partially filled copy. */
  partialStores?: string[];
}

export interface ToDoList {
  list?: ToDoItem[];
}

/** Stores and their managers get a to-do list, the others one entry per checklist. */
export interface ChecklistSummary extends ToDoList {
  pendingCount?: number;
  totalCount?: number;
  items?: { checklistName: string; completionRate?: number; complianceScore?: number }[];
}

export interface ReportRow {
  id: string | number;
  checklistName?: string;
  checklistType?: string;
  lastFilledDate?: Day;
  completionRate?: number;
  complianceScore?: number;
  score?: number;
  storeId?: string;
  storeAddress?: string;
}

export interface ReportList {
  list?: ReportRow[];
}

/** Six days, latest first. */
export interface Trend {
  completionList?: { completionRate?: number; geoFencingStatus?: boolean }[];
  complianceList?: { complianceScore?: number }[];
  averageCompletion?: number;
  averageCompliance?: number;
}

export interface StoresWithScores {
  completedList?: ReportRow[];
  notCompletedList?: ReportRow[];
  complianceList?: ReportRow[];
  notComplianceList?: ReportRow[];
}

export interface StoresToFill {
  notCompletedList?: { stores?: { storeId: string; address?: string }[] };
}

/** The location of a store, and the checklists that can be submitted only there. */
export interface Geofence {
  checklist?: string[] | string;
  latitude?: number;
  longitude?: number;
  /** In metres. */
  radius?: number;
}

export interface StoreLocation {
  data?: Geofence[];
}

export interface LocationRecord {
  storeId: string;
  empId: string;
  checklistName: string;
  role: string;
  date: Day;
  taskLocationLatitude: number;
  taskLocationLongitude: number;
}

export interface GeofenceVerdict {
  radiusSatisfied?: boolean;
}
