import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { NAVIGATION, navigate } from '@/core/navigation';
import { useAppState, useDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { fetchAppRatingEnableStatus, fetchAppRatingSubmitStatus } from './state';

/** Opens the rating screen for employees who have neither rated the app nor skipped it. */
export const RatingPrompt = () => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const employeeCode = useAppState((state) => state.homeState.employeeDetails?.employeeCode);
  const isEnabled = useAppState((state) => state.appRating.appConfigDetails?.RatingAndFeedback);
  const answer = useAppState((state) => state.appRating.appRatingReports);
  /** The answer that was last handled. The restored one is outdated. */
  const seen = useRef(answer);

  useRequest('appRating', 'appConfigDetails', fetchAppRatingEnableStatus, []);
  useEffect(() => {
    if (isEnabled && employeeCode) dispatch(fetchAppRatingSubmitStatus(employeeCode));
  }, [isEnabled, employeeCode, dispatch]);
  useEffect(() => {
    if (!answer || answer === seen.current || !isFocused) return;
    seen.current = answer;
    if (!answer.rating && !answer.isFeedbackSkipped) navigate(NAVIGATION.APPRATING);
  }, [answer, isFocused]);
  return null;
};
