import { FigureBox } from '@/components/dashboards/FigureBox';
import { AggregatedDetailsScreen } from '@/core/constants/shared';
import { NAVIGATION } from '@/core/navigation';
import type { AppState } from '@/core/store';
import { getText } from '@/core/texts';
import { fetchAggregatorSalesData, fetchHomeKeyFigures, useHomeFigures } from '@/state/year';
import { PerformanceCard } from './PerformanceCard';
import { SyncLine } from './SyncLine';

type Figures = AppState['aggregatedSalesState'];

const Sales = ({ details }: Figures['aggregatedSalesData']) => {
  const sales = details?.[0];
  if (!sales) return null;
  // Monthly figures exist only for the total sales.
  const { label } = sales;
  const month =
    label === 'Overall' ? sales : { salesMTD: 'NA', varianceLMTD: 'NA', varianceLYSM: 'NA' };
  const year = label ? sales : { salesYTD: 'NA', varianceLYTD: 'NA' };
  return (
    <>
      <FigureBox
        title={getText('aggregatedMonth')}
        figures={[
          { value: month.salesMTD, caption: getText('mtdChannel') },
          {
            value: month.varianceLMTD,
            color: month.varianceLMTDColor,
            caption: getText('lmtdText'),
          },
          {
            value: month.varianceLYSM,
            color: month.varianceLYSMColor,
            caption: getText('lysmText'),
          },
        ]}
      />
      <FigureBox
        title={getText('aggregatedFY')}
        figures={[
          { value: year.salesYTD, color: year.varianceLYTDColor, caption: getText('YTD') },
          null,
          { value: year.varianceLYTD, color: year.varianceLYTDColor, caption: getText('lyText') },
        ]}
      />
    </>
  );
};

const KeyFigures = ({ details }: Figures['keyFigureData']) => {
  const [first, second] = details?.[0]?.details ?? [];
  return (
    <>
      {first ? (
        <FigureBox
          title={first.label}
          figures={[
            { value: first.value, caption: 'MTD' },
            { value: first.variance, color: first.varianceColor, caption: first.varianceVsLabel },
          ]}
        />
      ) : null}
      {second ? (
        <FigureBox
          title={second.label}
          figures={[{ value: second.value, caption: getText('lastWeek') }]}
        />
      ) : null}
    </>
  );
};

/** Figures of the month and the financial year. */
export const FiguresOfYear = () => {
  const sales = useHomeFigures('aggregatedSalesData', fetchAggregatorSalesData);
  const keyFigures = useHomeFigures('keyFigureData', fetchHomeKeyFigures);
  const [salesSection, keyFiguresSection] = AggregatedDetailsScreen.salesCardsData;
  return (
    <>
      <SyncLine isLoading={sales.isLoading} text={sales.data.dataShownForLabel} />
      <PerformanceCard
        route={NAVIGATION.AGGREGATEDSALESDETAILS}
        pages={[
          {
            title: sales.data.label,
            request: sales,
            entries: sales.data.details,
            figures: <Sales {...sales.data} />,
            section: salesSection,
          },
          {
            title: keyFigures.data.label,
            request: keyFigures,
            entries: keyFigures.data.details?.[0]?.details,
            figures: <KeyFigures {...keyFigures.data} />,
            section: keyFiguresSection,
          },
        ]}
      />
    </>
  );
};
