import { useForm } from '@/components/useForm';
import { openDraft, useField } from '@/state/drafts';
import type { ChosenChannel } from './stopForm';

const NOTHING: { channels: ChosenChannel[] } = { channels: [] };

const nameOf = (storeId: string) => `stopRequest ${storeId}`;

/** What is chosen for a store's channels so far, in the order of the choice. */
export const useStopForm = (storeId: string, entries: { type: string }[]) => {
  const draft = useForm(nameOf(storeId), NOTHING);
  const [channels, set] = useField(draft, 'channels');
  return {
    // A channel that the store has lost meanwhile would be sent unseen.
    chosen: channels.filter(({ type }) => entries.some((entry) => entry.type === type)),
    read: () => draft.read().channels,
    set,
  };
};

/** Once it was sent. */
export const forgetStopForm = (storeId: string) => openDraft(nameOf(storeId), NOTHING).discard();
