/*
 * Joins the screens of the lists, reports and forms into one table and declares the parameters
 * that their routes take. The declarations merge into RouteParams of the core module, so the core
 * gets their types without importing this feature.
 */
import type { Screens } from '@/core/feature';
import type { Position } from '@/core/location';
import { formScreens } from './forms/screens';
import { listScreens } from './lists/screens';
import type { FilledFor, ReportRow, ToDoItem } from './records';
import { reportScreens } from './reports/screens';

/**
 * Shared by the routes of forms and of submitted checklists. Only the store is required, so code
 * that reads the other fields has to expect undefined.
 */
export interface FormParams extends Partial<FilledFor> {
  /** The store of the checklist. */
  storeId: string;
  isFromReport?: boolean;
  /** For reports. */
  headerName?: string;
  checklistType?: string | null;
  isFromCompliance?: boolean;
}

/**
 * Types only, with no effect at run time. The path has to name the module that declares
 * RouteParams, or the interfaces do not merge.
 */
declare module '@/core/navigation/routes' {
  interface RouteParams {
    // Checklists to fill
    /** `visitedStore` replaces the current store during a visit. */
    CheckListScreen: { visitedStore?: string };
    SelectStore: { item: ToDoItem; locationDetails?: Position | null };
    ChecklistEnableLocationPermissions: { handleLocationSuccess: (position: Position) => void };
    /** The result of a submission. */
    ChecklistSuccessMessage: {
      headerName?: string;
      storeId?: string;
      description?: string;
      isFromLocation?: boolean;
      isFromSubmit?: boolean;
      isForOfflineMode?: boolean;
    };

    // Forms and submitted checklists
    DirectQuestionForm: FormParams;
    SectionBasedForm: FormParams;
    AuditTabSection: FormParams;

    // Reports
    CHECKLISTREPORTS: { visitedStore?: string };
    TrendChart: { item: ReportRow; visitedStore?: string };
    TabSection: { checklistName: string; checklistType?: string | null };
    DMTrendChart: {
      item: ReportRow;
      checklistName: string;
      checklistType?: string | null;
      isFromCompliance?: boolean;
    };
  }
}

/**
 * With equal names the later table wins: a form screen would replace a list or report screen.
 */
export const screens: Screens = { ...listScreens, ...reportScreens, ...formScreens };
