/** Checklists and audits as the server sends and takes them. Its flags are texts, such as "Y". */

/** Days are written "DD-MM-YYYY". */
type Day = string;
/** "DD-MM-YYYY hh:mm A" by the phone's clock, or "NA". */
type Moment = string;

export interface Question {
  id: string | number;
  /** Its type: one of those in `AppConstants`, or one that this app doesn't know. */
  identifier: string;
  label?: string;
  placeholder?: string;
  isMandatory?: string;
  /** A text, a number or a list of texts, by the question's type. */
  inputValue?: unknown;
  /** The signature. */
  inputValues?: string[];
  values?: string[];
  minValue?: number | string;
  /** "NA": there is no upper limit. */
  maxValue?: number | string;
  defaultValue?: number | string;
  /** What a description starts from. */
  value?: string;
  inputType?: string;
  maxLength?: number;
  /** What the answer has earned in an audit, and what it could. */
  inputScore?: string;
  scoring?: string;

  /** Addresses of files while the app holds them; null is a photo that was lost. */
  imagesUploaded?: (string | null)[];
  /** "Checked": no photos from the gallery. */
  isOnlyCameraEvidence?: string;
  sampleFile?: string[];

  /** Asked further after the first of `values`, after the second, and beneath a heading. */
  detailsYes?: Question[];
  detailsNo?: Question[];
  details?: Question[];

  /** A choice with photos and a comment; the lists hold the choices that must have them. */
  allowImageUpload?: boolean | string;
  imageUploadMandatory?: string[];
  imageUpload?: Question;
  allowComments?: boolean | string;
  commentsMandatory?: string[];
  comment?: Question;
}

/** The questions are `items` on their way and `data` in the app. */
export interface Section {
  sectionName: string;
  items?: Question[];
  data?: Question[];
}

export interface ChecklistHeader {
  ChecklistName: string;
  StartDate?: Moment;
  CutOffDate?: Moment;
  /** "Allow": it may be filled after the cut-off, too. */
  ProcessPostCutOff?: string;
  CheckListType?: string;
  CurrentStatus?: string;
}

export interface ChecklistDetails {
  /** "direct-questions" has `items`, everything else `sections`. */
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
  /** The first one decides whether the sections are filled at all. */
  ConditionalQuestions?: Question[];
  ExecuterDatails?: { Date: Day; Name?: string; EmpID?: string };
  scoreDetails?: ScoreDetails;
}

/** A filled checklist, or one section of it, on its way to the server. */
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
  id: string | number;
  checklistName: string;
  frequency?: string;
  /** "Checked": it may be filled several times. */
  isMultiRecordsAllowed?: string;
  currentStatus?: string;
  startDate?: Moment;
  cutOffDate?: Moment;
  /** "NA" where there is no such limit. */
  startTime?: string;
  cutOffTime?: string;
  processPostCutOff?: string;
  /** Stores with a copy that is filled in part. */
  partialStores?: string[];
}

export interface ToDoList {
  list?: ToDoItem[];
}

/** For stores and their managers what is still to do, for those above them one entry a checklist. */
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

/** Six days, the latest first. */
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

/** Where a store is, and which checklists can only be submitted there. */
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
