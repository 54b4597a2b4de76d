/*
 * Lists the reasons for cancellations in a sheet. The store count in the subtitle comes from the
 * route, while the reasons are requested here.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { BackSheet } from '@/components/sheets/BackSheet';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { ReasonsCard } from '../cards/ReasonsCard';
import { fetchTopAllReasonsData, useFigures } from '../state';

/** All reasons for cancelled orders. */
export const TopReasonsDetails = () => {
  const { storeCount } = useParams('TOPREASONSDETAILS');
  // Asks for a page of 100 reasons. They have their own field in the slice, so they don't replace
  // the short list of six that the cancellations section keeps.
  const reasons = useFigures(
    'aggregateCancellationDetailsState',
    'cancellationTopAllReasonsData',
    (whose) => fetchTopAllReasonsData({ ...whose, pageSize: '100' }),
  );
  return (
    <BackSheet
      title={getText('topReasons')}
      subtitle={isEmpty(storeCount) ? undefined : `${storeCount} ${getText('storesSmall')}`}
      flexValue={0.2}
    >
      <ScrollView contentContainerStyle={styles.body}>
        <ReasonsCard request={reasons} data={reasons.data.details} />
      </ScrollView>
    </BackSheet>
  );
};

const styles = StyleSheet.create({ body: { padding: 12, paddingBottom: 30 } });
