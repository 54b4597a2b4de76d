/*
 * Shows a table of channels in a sheet, entirely from the parameters of the route. Nothing is
 * fetched, so the figures are those that the opening screen passed along.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { BackSheet } from '@/components/sheets/BackSheet';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { ReasonHeadings, ReasonRows } from '../cards/ReasonsCard';

/** The bill per order by channel. */
export const AggregateBpoChannels = () => {
  const { title = '', relatedData } = useParams('AGGREGATEBPOCHANNEL');
  // Without `relatedData` the sheet still opens with its column headings, but has no store count
  // and no rows. The headings follow the order channel, MTD, LMTD, LYSM.
  const { stores, bpoChannelDetails } = relatedData ?? {};
  return (
    <BackSheet
      testID="back-button"
      title={title}
      subtitle={isEmpty(stores) ? undefined : `${stores} ${getText('stores')}`}
      flexValue={0.4}
    >
      <ScrollView role="table" contentContainerStyle={styles.body}>
        <ReasonHeadings
          names={[
            getText('channel'),
            getText('mtdChannel'),
            getText('lmtdChannel'),
            getText('lysmChannel'),
          ]}
        />
        <ReasonRows rows={bpoChannelDetails} />
      </ScrollView>
    </BackSheet>
  );
};

const styles = StyleSheet.create({ body: { padding: 12, paddingBottom: 30 } });
