import { ModuleHeader } from '@/components/headers/ModuleHeader';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';

interface Props {
  isLoading: boolean;
  /** As the server says it. */
  lastUpdated?: string | null;
}

export const MysteryAuditHeader = ({ isLoading, lastUpdated }: Props) => {
  const { selectedStoreForMysteryAudit: store } = useFields(
    'mysteryAuditState',
    'selectedStoreForMysteryAudit',
  );
  return (
    <ModuleHeader
      title={getText('audits')}
      subtitle={isLoading ? getText('loadingDetails') : (lastUpdated ?? '')}
      store={store ?? getStoreID() ?? ''}
      onChooseStore={() => navigate(NAVIGATION.STORE_SELECTION, { from: 'MysteryAudit' })}
    />
  );
};
