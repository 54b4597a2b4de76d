import { useLayoutEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { Sheet } from '@/components/sheets/Sheet';
import { isIOS } from '@/core/constants/shared';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAppState, useDispatch } from '@/state/hooks';
import type { StopReason } from '../records';
import { fetchNewOloStopReasonList } from '../state';
import { OtherOptionModal } from './OtherOptionModal';
import { OTHERS, ReasonListComponent } from './ReasonListComponent';
import { SubReasonModal } from './SubReasonModal';
import { useChooseReason } from './useChooseReason';

/** Why the channels are to go off. */
export const ReasonListScreen = () => {
  const dispatch = useDispatch();
  const choose = useChooseReason();
  const { oloStopReasonList, oloStopReasonListLoader } = useAppState(
    (state) => state.oloRevampState,
  );
  const [subReasons, setSubReasons] = useState<StopReason[]>([]);
  const [modal, setModal] = useState<'subReasons' | 'other'>();
  const closeModal = () => setModal(undefined);

  useLayoutEffect(() => {
    dispatch(fetchNewOloStopReasonList());
  }, [dispatch]);

  const press = ({ reason, subReasons: below }: StopReason) => {
    if (below?.length) {
      setSubReasons(below);
      setModal('subReasons');
    } else if (reason === OTHERS) setModal('other');
    else choose({ reason });
  };

  return (
    <Sheet flexValue={isIOS ? 0.2 : 0.15} onClose={navigateBack}>
      <View style={styles.header}>
        <OloRequestHeader backNavOnLeftTitle leftTitle={getText('SelectReason')} />
      </View>
      {oloStopReasonListLoader ? (
        <View style={styles.middle}>
          <ActivityIndicator testID="screenLoader" size="large" color={colors.themeColor} />
        </View>
      ) : (
        <ReasonListComponent data={oloStopReasonList} onPress={press} />
      )}
      <SubReasonModal
        visible={modal === 'subReasons'}
        onClose={closeModal}
        subReasons={subReasons}
      />
      <OtherOptionModal visible={modal === 'other'} onClose={closeModal} />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  header: { paddingTop: 6, paddingHorizontal: 20 },
  middle: { flex: 1, justifyContent: 'center' },
});
