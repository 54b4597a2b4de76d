import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { isStuck } from '../queue';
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
  const { refusal, isUndecided } = submitted ?? {};
  const isRefused = !isSyncing && refusal !== undefined;
  const isDelayed = submitted !== undefined && isStuck(submitted);
  const waiting = getText(isDelayed ? 'serverSilent' : 'offlineSubmitChecklist');
  const reason = `${isUndecided ? '' : getText('notAccepted')}${refusal}`;
  const text = isRefused ? reason : waiting;
  return (
    <CText
      look="hint"
      role={isRefused ? 'alert' : undefined}
      color={readable(isRefused ? colors.checklist_red : colors.orangeText)}
      textMessage={isSyncing ? getText('syncInProgress') : text}
    />
  );
};
