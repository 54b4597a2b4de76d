import { NAVIGATION, navigate } from '@/core/navigation';
import { getUserType } from '@/core/session';
import { getStore } from '@/core/store';
import { isFlat } from './document';
import type { ChecklistDocument, FilledFor } from './records';
import { isShowCheckList } from './rules';
import { resetCheckListDetail } from './state';

/** Opens the checklists to fill, or the reports for people who fill none. */
export const openChecklists = () => {
  getStore().dispatch(resetCheckListDetail());
  navigate(isShowCheckList(getUserType()) ? NAVIGATION.CHECKLIST : NAVIGATION.CHECKLISTREPORTS);
};

/** Opens the form of the loaded checklist. */
export const openForm = (document: ChecklistDocument, filledFor: FilledFor) => {
  const { storeId, date, frequency, isRepeated, sentAt } = filledFor;
  const route = isFlat(document) ? NAVIGATION.DIRECTQUESTIONFORM : NAVIGATION.SECTIONBASEDFORM;
  navigate(route, { storeId, date, frequency, isRepeated, sentAt, isFromReport: false });
};
