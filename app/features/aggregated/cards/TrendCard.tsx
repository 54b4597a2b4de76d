import { HorizontalBars } from '@/components/charts/HorizontalBars';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard, type Shown } from '@/components/dashboards/FiguresCard';
import { colors, readable } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { convertedBarChartData, getMaxValueForXaxisBound } from '@/core/utils/dashboard';
import type { Series } from '../records';
import { NoFigures } from './NoFigures';

interface BarsProps {
  /** What the bars show, for those who can't see them. */
  title: string;
  series: Series;
  /** How far the axis goes on behind the longest bar. */
  maxBound?: number;
}

/** A bar for each week. */
export const BarChartWithDetails = ({ title, series, maxBound }: BarsProps) => {
  const { dataSet, valueSuffix } = series;
  if (!dataSet?.length) return <NoFigures />;
  return (
    <HorizontalBars
      title={title}
      bars={convertedBarChartData(dataSet, readable(dataSet[0].topColor ?? colors.themeColor))}
      unit={valueSuffix ?? 'K'}
      full={maxBound && getMaxValueForXaxisBound(dataSet) + maxBound}
    />
  );
};

interface Props extends Shown<Series> {
  title: string;
  /** At the right of the title, such as the unit. */
  note?: string | null;
  /** The title stands above the card already. */
  isTitled?: boolean;
}

/** How something went week by week. */
export const TrendCard = ({ title, note, isTitled = false, request, data }: Props) => (
  <FiguresCard request={request} data={isEmpty(data) ? undefined : data}>
    {(series) => (
      <>
        {isTitled ? null : <CardTitle title={title} note={note} />}
        <BarChartWithDetails title={title} series={series} />
      </>
    )}
  </FiguresCard>
);
