import { StyleSheet } from 'react-native';
import { TextWithArrow } from '@/components/buttons/TextWithArrow';
import { Card } from '@/components/Card';
import { AppConstants } from '@/core/constants';
import { findDeclared } from '@/core/feature';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { getCsatStore } from '../state';

const FROM = 'realTimeOrders';
const type = 'C-SAT Comments';

/** Comments belong to a single store, so one has to be selected first. */
const openComments = () => {
  const { dispatch, getState } = getStore();
  const storeId = getCsatStore(getState());
  if (storeId === AppConstants.ALLSTORES) {
    return navigate(NAVIGATION.STORE_SELECTION, { from: FROM, type });
  }
  findDeclared('storeOrigins', FROM)?.choose({ storeId }).forEach(dispatch);
  navigate(NAVIGATION.ORDERS_LISTING, { type });
};

/** Opens the customers' comments. */
export const CommentsLink = () =>
  findDeclared('screens', 'ORDERS_LISTING') ? (
    <Card style={styles.box}>
      <TextWithArrow dynamicText={getText('viewOrderComments')} handleNavigation={openComments} />
    </Card>
  ) : null;

const styles = StyleSheet.create({ box: { alignSelf: 'center', paddingHorizontal: 20 } });
