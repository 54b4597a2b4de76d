import { useEffect } from 'react';
import { AppState as Phone } from 'react-native';
import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { autoResumeAction } from '@/state/employee';
import { useAppState, useDispatch, useFields } from '@/state/hooks';

/** The server normally ends the switch-off itself. This gives it time to do so. */
const GRACE = 1500;
/** Timers of more than 24 days fire at once. */
const LONGEST_TIMER = 24 * 3600 * 1000;

/** Switches channels on again when the time of their switch-off is over. */
export const useAutoResume = () => {
  const dispatch = useDispatch();
  const store = useAppState(getStoreID);
  const { switchOffEnd: end, userType } = useFields('homeState', 'switchOffEnd', 'userType');
  useEffect(() => {
    if (!store || userType === AppConstants.CORPORATE || end === null || end < Date.now()) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      const left = end + GRACE - Date.now();
      timer =
        left > LONGEST_TIMER
          ? setTimeout(wait, LONGEST_TIMER)
          : setTimeout(() => dispatch(autoResumeAction(store)), left);
    };
    wait();
    // Timers stop while the phone sleeps, so the time is checked on return.
    const phone = Phone.addEventListener('change', (now) => {
      if (now === 'active') wait();
    });
    return () => {
      clearTimeout(timer);
      phone.remove();
    };
  }, [store, userType, end, dispatch]);
};
