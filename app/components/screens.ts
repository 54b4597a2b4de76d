import type { AttachmentPickerParams } from '@/components/files/AttachmentPicker';
import type { ShowDocsParams } from '@/components/files/ShowDocsWrapper';
import type { FailureParams } from '@/components/sheets/FailureRequest';
import type { StorePickerParams } from '@/components/stores/storeOrigins';
import type { Screens } from '@/core/feature';
import { firstViews, lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

// Not fetched later: it tells of failures, and the connection's is one of them.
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
    ATTACHMENT_PICKER: AttachmentPickerParams;
    showDocsWrapper: ShowDocsParams;
  }
}

/** The screens that every feature may open. */
export const sharedScreens: Screens = {
  ...sharedSignInScreens,
  StoreSelection: { component: views.StoreSelection, as: 'sheet' },
  DateRangeFilterCalendar: { component: views.DateRangeFilterCalendar, as: 'sheet' },
  ATTACHMENT_PICKER: { component: views.AttachmentPicker, as: 'sheet' },
  showDocsWrapper: { component: views.ShowDocsWrapper, as: 'sheet' },
};
