import type { Screens } from '@/core/feature';

const FailureRequest: Screens = {
  FailureRequest: { load: () => require('./FailureRequest').FailureRequest, as: 'sheet' },
};

/** The screens that every feature may open. */
export const sharedScreens: Screens = {
  ...FailureRequest,
  StoreSelection: { load: () => require('./StoreSelection').StoreSelection, as: 'sheet' },
  DateRangeFilterCalendar: {
    load: () => require('./DateRangeFilterCalendar').DateRangeFilterCalendar,
    as: 'sheet',
  },
  ATTACHMENT_PICKER: { load: () => require('./AttachmentPicker').AttachmentPicker, as: 'sheet' },
  showDocsWrapper: { load: () => require('./ShowDocsWrapper').ShowDocsWrapper, as: 'sheet' },
};

export const sharedSignInScreens: Screens = FailureRequest;
