import { NAVIGATION, navigate } from '@/core/navigation';
import { getUserType } from '@/core/session';
import { getStore } from '@/core/store';
import { isShowCheckList } from './rules';
import { resetCheckListDetail } from './state';

/** What is to do, or how the stores do for those who have nothing to fill. */
export const openChecklists = () => {
  getStore().dispatch(resetCheckListDetail());
  navigate(isShowCheckList(getUserType()) ? NAVIGATION.CHECKLIST : NAVIGATION.CHECKLISTREPORTS);
};
