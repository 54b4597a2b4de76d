import { DurationPicker } from '@/components/dates/DurationPicker';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { type Draft, useField } from '@/state/drafts';
import type { StopForm } from './stopRequest';

export const LIMITS = {
  shortest: AppConstants.OLO_CREATE_REQ_MIN_DURATION,
  longest: AppConstants.OLO_CREATE_REQ_MAX_DURATION,
  step: AppConstants.OLO_CREATE_REQ_MIN_MINS_TO_ADD,
};

/** How long the channels stay off. */
export const OloDurationPicker = ({ draft }: { draft: Draft<StopForm> }) => {
  const [minutes, setMinutes] = useField(draft, 'oloStopDurationInMins');
  return (
    <DurationPicker
      title={getText('resumeChannelAfter')}
      minutes={minutes}
      limits={LIMITS}
      onChange={setMinutes}
    />
  );
};
