import { useForm } from '@/components/useForm';
import { useDraft, useField, useIsSending } from '@/state/drafts';
import type { ChosenChannel } from './stopForm';

const NOTHING: { channels: ChosenChannel[] } = { channels: [] };

const nameOf = (storeId: string) => `stopRequest ${storeId}`;

/** The draft for the screen that sends it. */
export const useStopDraft = (storeId: string) => useDraft(nameOf(storeId), NOTHING);

/** The selected channels of a store, in the order of selection. */
export const useStopForm = (storeId: string, entries: { type: string }[]) => {
  const draft = useForm(nameOf(storeId), NOTHING);
  const [channels, set] = useField(draft, 'channels');
  return {
    // Skips selected channels that the store doesn't have any more.
    chosen: channels.filter(({ type }) => entries.some((entry) => entry.type === type)),
    read: () => draft.read().channels,
    set,
    isSending: useIsSending(draft),
  };
};
