/*
 * Connects one channel of a request to the generic ExtendCard. It keeps no state of its own: ticks
 * and chosen minutes go up through onChange as partial changes, and the result comes back as the
 * extended prop.
 */
import { ExtendCard } from '@/components/requests/ExtendCard';
import { clickIdentifiers, feature, recordClick, recordUserInteraction } from '@/core/analytics';
import { getCurrentRouteName, NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { convertTohrMinFormat } from '@/core/utils';
import { getChannelLogo } from '../forms/channelLogo';
import type { ChannelAction, OloRequest } from '../records';
import type { ExtendedChannel } from './extension';

interface Props {
  request: OloRequest;
  action: ChannelAction;
  extended?: ExtendedChannel;
  onChange: (change: ExtendedChannel) => void;
}

/** A channel that is off with its remaining time and its extension. */
export const ExtendOloCard = ({ request, action, extended = {}, onChange }: Props) => {
  const { submissionTimeStamp, approvalTimeStamp } = request;
  const { type, channel = '', stopFor, actionTimeStamp } = action;
  const { isSelected = false, newStopFor } = extended;
  // Without a chosen time, or with 0, the card shows '00'; 45 is formatted by
  // convertTohrMinFormat.
  const extension = `${newStopFor ? convertTohrMinFormat(newStopFor) : '00'} ${getText('mins')}`;

  const tick = () => {
    const { checkbox } = clickIdentifiers;
    // Records the state after the tap, so ticking an empty box is logged as 'true'.
    recordUserInteraction(getCurrentRouteName(), checkbox, String(!isSelected), feature.olo);
    onChange({ isSelected: !isSelected });
  };
  const chooseDuration = () => {
    recordClick(extension, feature.olo);
    // With nothing chosen yet the list marks the current time: a stopFor of 30 marks 30 while the
    // card still shows '00', since a marked entry doesn't count as a choice.
    navigate(NAVIGATION.DURATION_SELECTION_SCREEN, {
      chosen: newStopFor ?? stopFor,
      // Choosing a time doesn't tick the channel, and an unticked channel is left out of the
      // submission.
      onChoose: (minutes) => onChange({ newStopFor: minutes }),
    });
  };

  return (
    <ExtendCard
      icon={getChannelLogo(type)}
      title={channel}
      isSelected={isSelected}
      onSelect={tick}
      requestedAt={submissionTimeStamp}
      approvedAt={approvalTimeStamp ?? actionTimeStamp}
      startedAt={actionTimeStamp}
      minutes={stopFor}
      extension={extension}
      onChooseDuration={chooseDuration}
    />
  );
};
