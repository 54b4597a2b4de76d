/*
 * Shows the sales summary, the breakdown by channel and by source, and the weekly trend. The
 * requests come from `useSales`, which the key figures section uses as well. The chosen period is
 * local state shared by both breakdown cards, and changing it picks another part of the loaded
 * answers without a new request.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Loader } from '@/components/lists/Answer';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { PartsCard } from '../cards/PartsCard';
import { SummaryCard } from '../cards/SummaryCard';
import { WeeklyCard } from '../cards/WeeklyCard';
import { SectionButtons } from '../details/SectionButtons';
import type { Parts } from '../records';
import { useSales } from './useSales';

/** The order matches the servers' lists. */
const PERIODS = [
  { id: 0, cardName: getText('MTDVSLMTD') },
  { id: 1, cardName: getText('YTDVSLYTD') },
];

/**
 * The period is an index into `cardsData`. Without any cards the result is undefined, meaning no
 * data. If there is one list and the period is 1, `cardsData[1]` is undefined and the result keeps
 * the title with an empty list of items.
 */
const partsIn = (parts: Parts | null | undefined, period: number) =>
  isEmpty(parts?.cardsData)
    ? undefined
    : { title: parts?.title, items: parts?.cardsData?.[period]?.relatedData ?? [] };

/** Monthly and yearly sales with their breakdown. */
export const AggregatedSaleDetails = () => {
  const { sales, bpo, channels, sources, salesTrend } = useSales();
  const [period, setPeriod] = useState(0);
  // One loader stands in for the period buttons and both breakdown cards while `bpo` is loading.
  // After that, each card follows its own request.
  return (
    <>
      <SummaryCard request={sales} />
      {bpo.isLoading ? (
        <Card>
          <Loader />
        </Card>
      ) : (
        <>
          <View style={styles.heading}>
            <CText look="subtitle" role="heading" textMessage={getText('Proportions')} />
            <SectionButtons
              sections={PERIODS}
              selected={period}
              onSelect={({ id }) => setPeriod(id)}
            />
          </View>
          <PartsCard request={channels} data={partsIn(channels.data.byChannels, period)} />
          <PartsCard request={sources} data={partsIn(sources.data.bySource, period)} />
        </>
      )}
      <WeeklyCard request={salesTrend} />
    </>
  );
};

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    rowGap: 4,
  },
});
