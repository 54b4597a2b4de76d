import { CButton } from '@/components/buttons/CButton';
import { NAVIGATION, navigateHome } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useDispatch } from '@/state/hooks';
import { stepOn } from '../doors';
import { resetState } from '../state';
import { StartSheet } from './StartSheet';

export const UnableToDetectStore = () => {
  const dispatch = useDispatch();
  const close = () => {
    dispatch(resetState());
    navigateHome();
  };
  return (
    <StartSheet
      picture={Images.storeBeat.storeError}
      title={getText('UnableToProceed')}
      text={getText('unableDetectDesc')}
      textID="unable-find-text"
      onClose={close}
    >
      <CButton
        testID="select-manually"
        buttonText={getText('selectManualy')}
        onButtonClick={() => stepOn(NAVIGATION.SELECT_STORE_BEAT_STORE)}
        isOfflineModeEnabled
      />
    </StartSheet>
  );
};
