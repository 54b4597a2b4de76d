import { getText } from '@/core/texts';
import { useField } from '@/state/drafts';
import type { VisitNotes } from '../records';
import type { VisitDraft } from './visitForm';

/**
 * A note's text and setter, and a remark if it was changed on another phone, too. What is typed here
 * replaces that.
 */
export const useNote = (draft: VisitDraft, note: keyof VisitNotes) => {
  const [text, setText] = useField(draft, note);
  const [known, setKnown] = useField(draft, 'knownNotes');
  const there = draft.initial[note];
  const before = known?.[note];
  const change = (next: string) => {
    if (before === undefined) setKnown({ ...known, [note]: there });
    setText(next);
  };
  const isReplaced = before !== undefined && there !== before && there !== text;
  return [text, change, isReplaced && there ? getText('onOtherPhone') + there : ''] as const;
};
