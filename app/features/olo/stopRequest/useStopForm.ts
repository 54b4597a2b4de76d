import { useForm } from '@/components/useForm';
import { useDraft, useField, useIsSending } from '@/state/drafts';
import type { ChosenChannel } from './stopForm';

const NOTHING: { channels: ChosenChannel[] } = { channels: [] };

const nameOf = (storeId: string) => `stopRequest ${storeId}`;

/** The form for the screen that sends it. */
export const useStopDraft = (storeId: string) => useDraft(nameOf(storeId), NOTHING);

/** What is chosen for a store's channels so far, in the order of the choice. */
export const useStopForm = (storeId: string, entries: { type: string }[]) => {
  const draft = useForm(nameOf(storeId), NOTHING);
  const [channels, set] = useField(draft, 'channels');
  return {
    // A channel that the store has lost meanwhile would be sent unseen.
    chosen: channels.filter(({ type }) => entries.some((entry) => entry.type === type)),
    read: () => draft.read().channels,
    set,
    isSending: useIsSending(draft),
  };
};
