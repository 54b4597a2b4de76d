import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { Assignment, Task } from './records';

interface Received {
  /** The task as the list or another screen holds it. */
  requestData: Task;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** The lists start anew when this changes. */
    TaskView: { openedAt?: number };
    /** A new task: for the store that is being visited if one is named. */
    TaskCreate: { from?: string; storeId?: string[] };
    TaskCategory: { storeId?: string[] };
    TaskByName: { storeId?: string[] };
    /** "Regions", "Circles" or "Clusters". */
    FilterTaskRegion: { from: string };
    /** Picks a day, and tells `onChange` before it goes back. */
    TaskDatePicker: { from?: string; value?: Date; onChange: (day: Date) => void };
    /** Picks a time such as "9:05 PM". */
    TaskTimePicker: {
      isToday?: boolean;
      title?: string;
      value?: string;
      onChange: (time: string) => void;
    };
    /** The task that was created or changed. */
    TaskSuccess: { created?: Task; requestedData?: Task };
    EditTask: { requestedData: Task };

    ViewTask: Received & {
      /** Seen by whom it was assigned to, not by who assigned it. */
      isFromHome?: boolean;
      selectedTab?: number;
      /** Whose submission its creator looks at. */
      recipient?: Assignment;
    };
    TaskRecipientsList: { recipientsData: Assignment[] };
    TaskCompletion: Received;
    TaskCompletionSuccess: { requestedData: Task };
    TaskDeleteConfirmation: { requestedData: Task };
  }
}

export const views = lazyViews(() => import('./views'));

export const screens: Screens = {
  TaskView: { component: views.AllTasksList },
  TaskSort: { component: views.TaskSort, as: 'sheet' },
  TaskCreate: { component: views.CreateTask, as: 'sheet' },
  TaskCategory: { component: views.TaskCategory, as: 'sheet' },
  TaskDatePicker: { component: views.TaskDatePicker, as: 'sheet' },
  TaskTimePicker: { component: views.TaskTimePicker, as: 'sheet' },
  TaskRecipients: { component: views.RecipientsScreen, as: 'sheet' },
  FilterTaskRole: { component: views.FilterRecipentsListRolePopup, as: 'sheet' },
  FilterTaskRegion: { component: views.FilterRecipentsListPopup, as: 'sheet' },
  FilterTaskStore: { component: views.FilterRecipentsListStorePopup, as: 'sheet' },
  TaskByName: { component: views.CustomiseByName, as: 'sheet' },
  TaskSuccess: { component: views.TaskSuccessScreen, as: 'sheet' },
  EditTask: { component: views.EditTask, as: 'sheet' },
  ViewTask: { component: views.ViewTask, as: 'sheet' },
  VisitTaskView: { component: views.ViewVisitedTask, as: 'sheet' },
  TaskRecipientsList: { component: views.TaskRecipientsList, as: 'sheet' },
  TaskCompletion: { component: views.TaskCompletion, as: 'sheet' },
  TaskCompletionSuccess: { component: views.CompletionSuccess, as: 'sheet' },
  TaskDeleteConfirmation: { component: views.TaskDeleteConfiramtion, as: 'sheet' },
  TaskDeleteSuccess: { component: views.TaskDeleteSuccess, as: 'sheet' },
};
