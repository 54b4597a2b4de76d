import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { Answer } from '@/components/lists/Answer';
import { Sheet } from '@/components/sheets/Sheet';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useRequest } from '@/state/useRequest';
import type { StopReason } from '../records';
import { fetchNewOloStopReasonList } from '../state';
import { OtherOptionModal } from './OtherOptionModal';
import { OTHERS, ReasonListComponent } from './ReasonListComponent';
import { SubReasonModal } from './SubReasonModal';
import { useChooseReason } from './useChooseReason';

/** Selects the reason of a stop request. */
export const ReasonListScreen = () => {
  const choose = useChooseReason();
  const reasons = useRequest('oloRevampState', 'oloStopReasonList', fetchNewOloStopReasonList, []);
  const [subReasons, setSubReasons] = useState<StopReason[]>([]);
  const [modal, setModal] = useState<'subReasons' | 'other'>();
  const closeModal = () => setModal(undefined);

  const press = ({ reason, subReasons: below }: StopReason) => {
    if (below?.length) {
      setSubReasons(below);
      setModal('subReasons');
    } else if (reason === OTHERS) setModal('other');
    else choose({ reason });
  };

  return (
    <>
      {modal === 'other' ? null : (
        <Sheet flexValue={0.2} onClose={navigateBack}>
          <View style={styles.header}>
            <OloRequestHeader backNavOnLeftTitle leftTitle={getText('SelectReason')} />
          </View>
          <Answer request={reasons}>
            {(list) => <ReasonListComponent data={list} onPress={press} />}
          </Answer>
          <SubReasonModal
            visible={modal === 'subReasons'}
            onClose={closeModal}
            subReasons={subReasons}
          />
        </Sheet>
      )}
      <OtherOptionModal visible={modal === 'other'} onClose={closeModal} />
    </>
  );
};

const styles = StyleSheet.create({
  header: { paddingTop: 6, paddingHorizontal: 20 },
});
