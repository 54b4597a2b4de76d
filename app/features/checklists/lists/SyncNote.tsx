import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { useFields } from '@/state/hooks';

/** Tells that a submitted checklist is on its way. */
export const SyncNote = () => {
  const { isConnected } = useFields('connectivityReducer', 'isConnected');
  return (
    <CText
      look="hint"
      color={readable(colors.orangeText)}
      textMessage={getText(isConnected ? 'syncInProgress' : 'offlineSubmitChecklist')}
    />
  );
};
