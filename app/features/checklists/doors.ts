import { NAVIGATION, navigate } from '@/core/navigation';
import { getUserType } from '@/core/session';
import { getStore } from '@/core/store';
import { isShowCheckList } from './rules';
import { resetCheckListDetail } from './state';

/** Opens the checklists to fill, or the reports for people who fill none. */
export const openChecklists = () => {
  getStore().dispatch(resetCheckListDetail());
  navigate(isShowCheckList(getUserType()) ? NAVIGATION.CHECKLIST : NAVIGATION.CHECKLISTREPORTS);
};
