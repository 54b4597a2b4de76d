import type { Screens } from '@/core/feature';
import type { Position } from '@/core/location';
import { formScreens } from './forms/screens';
import { listScreens } from './lists/screens';
import type { ReportRow, ToDoItem } from './records';
import { reportScreens } from './reports/screens';

export interface FormParams {
  /** The store that a checklist is filled for, or was. */
  storeId: string;
  isFromReport?: boolean;
  /** The day that it is filled for, and how often it recurs. */
  date?: string;
  frequency?: string;
  /** Of a report. */
  headerName?: string;
  checklistType?: string;
  isFromCompliance?: boolean;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    // What is to do
    CheckListScreen: {
      /** The store of a visit, in place of the one that is worked on. */ visitedStore?: string;
    };
    SelectStore: { item: ToDoItem; locationDetails?: Position | null };
    ChecklistEnableLocationPermissions: { handleLocationSuccess: (position: Position) => void };
    /** Submitted, kept until there is a connection, or too far from the store. */
    ChecklistSuccessMessage: {
      headerName?: string;
      storeId?: string;
      description?: string;
      isFromLocation?: boolean;
      isFromSubmit?: boolean;
      isForOfflineMode?: boolean;
    };

    // Checklists that are filled, or were
    DirectQuestionForm: FormParams;
    SectionBasedForm: FormParams;
    AuditTabSection: FormParams;

    // How the stores do
    CHECKLISTREPORTS: { visitedStore?: string };
    TrendChart: { item: ReportRow; visitedStore?: string };
    TabSection: { checklistName: string; checklistType?: string };
    DMTrendChart: {
      item: ReportRow;
      checklistName: string;
      checklistType?: string;
      isFromCompliance?: boolean;
    };
  }
}

export const screens: Screens = { ...listScreens, ...reportScreens, ...formScreens };
