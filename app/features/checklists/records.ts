/** The records of checklists and audits. Flags are strings, such as "Y". */

/** "DD-MM-YYYY" */
type Day = string;
/** "DD-MM-YYYY hh:mm A" in local time, or "NA". */
type Moment = string;

/** Servers send null for a missing field, too. */
type OrNull<Fields> = {
  [Name in keyof Fields]: undefined extends Fields[Name] ? Fields[Name] | null : Fields[Name];
};

export type Question = OrNull<{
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
}>;

/** The questions are in `items` in requests and in `data` in the app. */
export type Section = OrNull<{
  sectionName: string;
  items?: Question[];
  data?: Question[];
}>;

export type ChecklistHeader = OrNull<{
  ChecklistName: string;
  StartDate?: Moment;
  CutOffDate?: Moment;
  /** "Allow": can also be filled after the deadline. */
  ProcessPostCutOff?: string;
  CheckListType?: string;
  CurrentStatus?: string;
}>;

export type ChecklistDetails = OrNull<{
  /** "direct-questions" has `items`, all others have `sections`. */
  ContentType?: string;
  items?: Question[];
  sections?: Section[];
}>;

export type ScoreDetails = OrNull<{
  overallScore?: number;
  totalScore?: number;
}>;

export type ChecklistDocument = OrNull<{
  Header: ChecklistHeader;
  ChecklistDetails: ChecklistDetails;
  /** The first one decides whether the sections need to be filled. */
  ConditionalQuestions?: Question[];
  ExecuterDatails?: { Date: Day; Name?: string; EmpID?: string };
  scoreDetails?: ScoreDetails;
}>;

/** Identifies what a checklist is filled for. */
export interface FilledFor {
  storeId: string;
  /** The day on which it was opened, even after midnight. */
  date: Day;
  frequency?: string | null;
  /** It can be filled several times. */
  isRepeated?: boolean;
  /** When it was submitted, if the form corrects it afterwards. */
  sentAt?: number;
}

/** The body that saves a checklist or one section. */
export interface Submission {
  role: string;
  storeId: string;
  date: Day;
  checklistBody: ChecklistDocument;
}

export type SaveReply = OrNull<{
  success?: boolean;
  description?: string;
}>;

export type ToDoItem = OrNull<{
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
}>;

export type ToDoList = OrNull<{
  list?: ToDoItem[];
}>;

/** Stores and their managers get a to-do list, the others one entry per checklist. */
export type ChecklistSummary = OrNull<{
  pendingCount?: number;
  totalCount?: number;
  items?: { checklistName: string; completionRate?: number; complianceScore?: number }[];
}> &
  ToDoList;

export type ReportRow = OrNull<{
  id: string | number;
  checklistName?: string;
  checklistType?: string;
  lastFilledDate?: Day;
  completionRate?: number;
  complianceScore?: number;
  score?: number;
  storeId?: string;
  storeAddress?: string;
}>;

export type ReportList = OrNull<{
  list?: ReportRow[];
}>;

/** Six days, latest first. */
export type Trend = OrNull<{
  completionList?: { completionRate?: number; geoFencingStatus?: boolean }[];
  complianceList?: { complianceScore?: number }[];
  averageCompletion?: number;
  averageCompliance?: number;
}>;

export type StoresWithScores = OrNull<{
  completedList?: ReportRow[];
  notCompletedList?: ReportRow[];
  complianceList?: ReportRow[];
  notComplianceList?: ReportRow[];
}>;

export type StoresToFill = OrNull<{
  notCompletedList?: { stores?: { storeId: string; address?: string }[] };
}>;

/** The location of a store, and the checklists that can be submitted only there. */
export type Geofence = OrNull<{
  checklist?: string[] | string;
  latitude?: number;
  longitude?: number;
  /** In metres. */
  radius?: number;
}>;

export type StoreLocation = OrNull<{
  data?: Geofence[];
}>;

export interface LocationRecord {
  storeId: string;
  empId: string;
  checklistName: string;
  role: string;
  date: Day;
  taskLocationLatitude: number;
  taskLocationLongitude: number;
}

export type GeofenceVerdict = OrNull<{
  radiusSatisfied?: boolean;
}>;
