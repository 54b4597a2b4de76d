import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import type { ToDoItem } from '../records';
import { useIsSyncing, useSubmitted } from './syncing';

interface Props {
  item: ToDoItem;
  store: string;
}

/** The state of a submitted checklist until the server has accepted it. */
export const SubmittedNote = ({ item, store }: Props) => {
  const isSyncing = useIsSyncing(item.checklistName);
  const submitted = useSubmitted(item, store);
  if (!isSyncing && !submitted) return null;
  const { refusal } = submitted ?? {};
  const waiting = getText(isSyncing ? 'syncInProgress' : 'offlineSubmitChecklist');
  const isRefused = !isSyncing && refusal;
  return (
    <CText
      look="hint"
      role={isRefused ? 'alert' : undefined}
      color={readable(isRefused ? colors.checklist_red : colors.orangeText)}
      textMessage={isRefused ? `${getText('notAccepted')}${refusal}` : waiting}
    />
  );
};
