import { navigateBack } from '@/core/navigation';
import { useDispatch } from '@/state/hooks';
import {
  resetNewOloStopOtherOption,
  resetNewOloStopOtherReason,
  resetNewOloStopSubReason,
  setNewOloStopOtherOption,
  setNewOloStopOtherReason,
  setNewOloStopReasonDetail,
  setNewOloStopSubReason,
} from '../state';

interface Chosen {
  reason: string;
  subReason?: string;
  /** What the user has typed. */
  otherReason?: string;
}

/** Puts a reason in place of the last one and returns to the request. */
export const useChooseReason = () => {
  const dispatch = useDispatch();
  return ({ reason, subReason, otherReason }: Chosen) => {
    dispatch(setNewOloStopReasonDetail(reason));
    dispatch(subReason ? setNewOloStopSubReason(subReason) : resetNewOloStopSubReason());
    dispatch(otherReason ? setNewOloStopOtherOption(true) : resetNewOloStopOtherOption());
    dispatch(otherReason ? setNewOloStopOtherReason(otherReason) : resetNewOloStopOtherReason());
    navigateBack();
  };
};
