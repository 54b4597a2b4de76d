import { DurationPicker } from '@/components/dates/DurationPicker';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { useDispatch, useFields } from '@/state/hooks';
import { setNewOloStopDurationInMins } from '../state';

export const LIMITS = {
  shortest: AppConstants.OLO_CREATE_REQ_MIN_DURATION,
  longest: AppConstants.OLO_CREATE_REQ_MAX_DURATION,
  step: AppConstants.OLO_CREATE_REQ_MIN_MINS_TO_ADD,
};

/** How long the channels stay off. */
export const OloDurationPicker = () => {
  const dispatch = useDispatch();
  const { oloStopDurationInMins } = useFields('oloRevampState', 'oloStopDurationInMins');

  return (
    <DurationPicker
      title={getText('resumeChannelAfter')}
      minutes={oloStopDurationInMins}
      limits={LIMITS}
      onChange={(minutes) => dispatch(setNewOloStopDurationInMins(minutes))}
    />
  );
};
