import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import {
  getSelectedStore,
  getStoreOrigin,
  type StorePickerParams,
} from '@/components/stores/storeOrigins';
import { Touchable } from '@/components/Touchable';
import { CSAT } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import { BackTitle } from './BackTitle';

interface Props {
  upperText?: string;
  lowerText?: string;
  /** The module, by the name of its store origin. */
  from?: string;
}

/** The header of a module that works on a store of its own choice: back, title and store. */
export const CsatHeader = ({
  upperText = 'C-SAT',
  lowerText,
  from = CSAT.NAV_NAME.DEFAULT,
}: Props) => {
  const { isFixedInHeader = false, leavesForHome } = getStoreOrigin(from);
  const userType = useAppState((state) => state.homeState.userType);
  const store = useAppState((state) => getSelectedStore(from, state));
  const canChoose = !isFixedInHeader && !isUserGdmOrStoreManager();

  const openPicker = () =>
    navigate(NAVIGATION.STORE_SELECTION, {
      from,
      userType,
      isForRevamp: true,
    } satisfies StorePickerParams);

  return (
    <View style={styles.row}>
      <BackTitle
        testID="backButton"
        title={upperText}
        subtitle={lowerText}
        onPress={leavesForHome && (() => navigate(NAVIGATION.HOME2))}
      />
      <Touchable
        testID="storeSelection"
        style={styles.store}
        disabled={!canChoose}
        onPress={openPicker}
      >
        <Image source={Images.csat.storeIcon} style={styles.storeIcon} />
        <CText look="strong" textMessage={store} numberOfLines={1} />
        {canChoose ? <Image source={Images.csat.downArrow} style={styles.downArrow} /> : null}
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  store: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, flexShrink: 0 },
  storeIcon: { width: fontScaling(35), height: fontScaling(35) },
  downArrow: { width: 14, height: 14, tintColor: colors.black },
});
