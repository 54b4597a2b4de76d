import { HorizontalBars } from '@/components/charts/HorizontalBars';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard, type Shown } from '@/components/dashboards/FiguresCard';
import { colors, readable } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { convertedBarChartData, getMaxValueForXaxisBound } from '@/core/utils/charts';
import type { Series } from '../records';
import { NoFigures } from './NoFigures';

interface BarsProps {
  /** Read by screen readers. */
  title: string;
  series: Series;
  /** Extends the axis beyond the longest bar. */
  maxBound?: number;
}

/** One bar per week. */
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
  /** Shown to the right of the title, such as the unit. */
  note?: string | null;
  /** Hides the title, because it is already shown above the card. */
  isTitled?: boolean;
}

/** Weekly bars. */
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
