import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FloatingButton } from '@/components/buttons/FloatingButton';
import { CsatHeader } from '@/components/headers/CsatHeader';
import { Spacer } from '@/components/Spacer';
import { RAINMODE } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { startRequest } from '../doors';
import { isCorpUser } from '../rules';
import { DateRangeFilter } from './DateRangeFilter';
import { RequestListing } from './RequestListing';

/** The requests of one store or of all stores. */
export const RainModeRequestListingScreen = () => {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <CsatHeader
        upperText={getText('deliveryRestrictions')}
        from={RAINMODE.NAV_NAME.WITH_ALL_STORE}
      />
      <Spacer />
      <DateRangeFilter />
      <View style={styles.list}>
        <RequestListing />
      </View>
      {isCorpUser() ? null : <FloatingButton onPress={startRequest} />}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  list: { flex: 1 },
});
