import type { Screens } from '@/core/feature';

const FailureRequest: Screens = {
  FailureRequest: {
    load: () => require('@/components/sheets/FailureRequest').FailureRequest,
    as: 'sheet',
  },
};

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
