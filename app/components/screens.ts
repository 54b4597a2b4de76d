import type { AttachmentPickerParams } from '@/components/files/AttachmentPicker';
import type { ShowDocsParams } from '@/components/files/ShowDocsWrapper';
import type { FailureParams } from '@/components/sheets/FailureRequest';
import type { StorePickerParams } from '@/components/stores/storeOrigins';
import type { Screens } from '@/core/feature';
import { firstViews, lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

// Part of the main bundle, because it also reports a lost connection.
const { FailureRequest } = firstViews<typeof import('./sheets/FailureRequest')>(() =>
  require('./sheets/FailureRequest'),
);

export const sharedSignInScreens: Screens = {
  FailureRequest: { component: FailureRequest, as: 'sheet' },
};

declare module '@/core/navigation/routes' {
  interface RouteParams {
    FailureRequest: FailureParams;
    StoreSelection: StorePickerParams;
    DateRangeFilterCalendar: { from: string };
    /**
     * Selects a day, passes it to `onChange` and goes back: from today on, or, if `from` names
     * another feature than "task", a past one.
     */
    TaskDatePicker: { from?: string; value?: Date; onChange: (day: Date) => void };
    ATTACHMENT_PICKER: AttachmentPickerParams;
    showDocsWrapper: ShowDocsParams;
  }
}

/** Screens that all features use. */
export const sharedScreens: Screens = {
  ...sharedSignInScreens,
  StoreSelection: { component: views.StoreSelection, as: 'sheet' },
  DateRangeFilterCalendar: { component: views.DateRangeFilterCalendar, as: 'sheet' },
  TaskDatePicker: { component: views.TaskDatePicker, as: 'sheet' },
  ATTACHMENT_PICKER: { component: views.AttachmentPicker, as: 'sheet' },
  showDocsWrapper: { component: views.ShowDocsWrapper, as: 'sheet' },
};
