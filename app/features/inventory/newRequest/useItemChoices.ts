import { useChoices } from '@/state/useChoices';
import { fetchInvChannelsAction, fetchInvDurationsAction, fetchInvReasonsAction } from '../state';

/** Asks for what can be chosen for items: at once, as the connection may be gone later. */
export const useItemChoices = () => {
  useChoices('inventoryOffState', 'channelList', fetchInvChannelsAction);
  useChoices('inventoryOffState', 'reasonList', fetchInvReasonsAction);
  useChoices('inventoryOffState', 'durationList', fetchInvDurationsAction);
};
