import { StyleSheet, View } from 'react-native';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { SheetModal } from '@/components/sheets/Sheet';
import { getText } from '@/core/texts';
import type { StopReason } from '../records';
import { ReasonListComponent } from './ReasonListComponent';
import { useChooseReason } from './useChooseReason';

/** The only reason with a second list of reasons. */
const MAINTENANCE = 'Maintenance Issue';

interface Props {
  visible: boolean;
  onClose: () => void;
  subReasons: StopReason[];
}

export const SubReasonModal = ({ visible, onClose, subReasons }: Props) => {
  const choose = useChooseReason();
  return (
    <SheetModal visible={visible} flexValue={0.3} onClose={onClose}>
      <View style={styles.header}>
        <OloRequestHeader
          backNavOnLeftTitle
          leftTitle={getText('selectSubReason')}
          onBackPress={onClose}
        />
      </View>
      <ReasonListComponent
        data={subReasons}
        onPress={({ reason }) => {
          onClose();
          choose({ reason: MAINTENANCE, subReason: reason });
        }}
      />
    </SheetModal>
  );
};

const styles = StyleSheet.create({
  header: { paddingTop: 6, paddingHorizontal: 20 },
});
