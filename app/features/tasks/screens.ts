import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { Assignment, Task } from './records';

interface Received {
  /** The task as loaded by the list or another screen. */
  requestData: Task;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** A new value makes the lists reload. */
    TaskView: { openedAt?: number };
    /** With a store, the task is for people there. */
    TaskCreate: { from?: string; storeId?: string[] };
    TaskCategory: { storeId?: string[] };
    TaskByName: { storeId?: string[] };
    /** "Regions", "Circles" or "Clusters". */
    FilterTaskRegion: { from: string };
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
      /** True for the recipient, false for the creator. */
      isFromHome?: boolean;
      selectedTab?: number;
      /** The recipient whose submission is shown. */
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
