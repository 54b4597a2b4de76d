import { useChoices } from '@/state/useChoices';
import { fetchInvChannelsAction, fetchInvDurationsAction, fetchInvReasonsAction } from '../state';

/** Loads all choices at once, because the connection may be lost later. */
export const useItemChoices = () => {
  useChoices('inventoryOffState', 'channelList', fetchInvChannelsAction);
  useChoices('inventoryOffState', 'reasonList', fetchInvReasonsAction);
  useChoices('inventoryOffState', 'durationList', fetchInvDurationsAction);
};
