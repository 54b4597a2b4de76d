import {
  getSelectedStore,
  getStoreOrigin,
  type StorePickerParams,
} from '@/components/stores/storeOrigins';
import { CSAT } from '@/core/constants/shared';
import { NAVIGATION, navigate, navigateHome } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { useAppState } from '@/state/hooks';
import { ModuleHeader } from './ModuleHeader';

interface Props {
  upperText?: string;
  lowerText?: string;
  /** The module's key in `storeOrigins`. */
  from?: string;
}

/** The header of a module with its own store selection. */
export const CsatHeader = ({
  upperText = 'C-SAT',
  lowerText,
  from = CSAT.NAV_NAME.DEFAULT,
}: Props) => {
  const { isFixedInHeader = false, leavesForHome } = getStoreOrigin(from);
  const store = useAppState((state) => getSelectedStore(from, state));
  const canChoose = !isFixedInHeader && !isUserGdmOrStoreManager();

  const openPicker = () =>
    navigate(NAVIGATION.STORE_SELECTION, {
      from,
      isForRevamp: true,
    } satisfies StorePickerParams);

  return (
    <ModuleHeader
      title={upperText}
      subtitle={lowerText}
      store={store}
      onChooseStore={canChoose ? openPicker : undefined}
      onBack={leavesForHome && navigateHome}
    />
  );
};
