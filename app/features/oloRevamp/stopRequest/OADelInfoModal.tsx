import { StyleSheet, Text } from 'react-native';
import { Outcome } from '@/components/sheets/Outcome';
import { SheetModal } from '@/components/sheets/Sheet';
import { getText } from '@/core/texts';
import { fonts, Images } from '@/core/theme';

interface Props {
  isModalVisible: boolean;
  setModalVisibility: (isVisible: boolean) => void;
}

/** Explains why Zomato and Swiggy were selected as well, or can't be deselected. */
export const OADelInfoModal = ({ isModalVisible, setModalVisibility }: Props) => {
  const close = () => setModalVisibility(false);
  return (
    <SheetModal visible={isModalVisible} flexValue={1.1} onClose={close}>
      <Outcome
        picture={Images.olo_revamp.redExclamation}
        title={getText('oloAutoSelectInfoMsg')}
        text={
          <>
            {getText('ownDeliveryInfo1')}
            <Text style={styles.bold}>{getText('ownDeliveryInfo2')}</Text>
            {getText('ownDeliveryInfo3')}
            <Text style={styles.bold}>{getText('ownDeliveryInfo4')}</Text>
            {getText('ownDeliveryInfo5')}
          </>
        }
        buttonText={getText('Okay')}
        onPress={close}
      />
    </SheetModal>
  );
};

const styles = StyleSheet.create({
  bold: { fontFamily: fonts.families2.bold },
});
