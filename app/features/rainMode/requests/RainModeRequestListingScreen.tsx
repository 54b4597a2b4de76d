import { StyleSheet, View } from 'react-native';
import { FloatingButton } from '@/components/buttons/FloatingButton';
import { CsatHeader } from '@/components/headers/CsatHeader';
import { Screen } from '@/components/Screen';
import { Spacer } from '@/components/Spacer';
import { RAINMODE } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { startRequest } from '../doors';
import { isCorpUser } from '../rules';
import { DateRangeFilter } from './DateRangeFilter';
import { RequestListing } from './RequestListing';

/** The requests of one store or of all stores. */
export const RainModeRequestListingScreen = () => {
  return (
    <Screen>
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
    </Screen>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
});
