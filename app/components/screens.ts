import type { AttachmentPickerParams } from '@/components/files/AttachmentPicker';
import type { ShowDocsParams } from '@/components/files/ShowDocsWrapper';
import type { FailureParams } from '@/components/sheets/FailureRequest';
import type { StorePickerParams } from '@/components/stores/storeOrigins';
import type { Screens } from '@/core/feature';

const FailureRequest: Screens = {
  FailureRequest: {
    load: () => require('@/components/sheets/FailureRequest').FailureRequest,
    as: 'sheet',
  },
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
  ...FailureRequest,
  StoreSelection: {
    load: () => require('@/components/stores/StoreSelection').StoreSelection,
    as: 'sheet',
  },
  DateRangeFilterCalendar: {
    load: () => require('@/components/dates/DateRangeFilterCalendar').DateRangeFilterCalendar,
    as: 'sheet',
  },
  ATTACHMENT_PICKER: {
    load: () => require('@/components/files/AttachmentPicker').AttachmentPicker,
    as: 'sheet',
  },
  showDocsWrapper: {
    load: () => require('@/components/files/ShowDocsWrapper').ShowDocsWrapper,
    as: 'sheet',
  },
};

export const sharedSignInScreens: Screens = FailureRequest;
