/*
 * Shows one figure for the month and for the financial year, each in a row with its comparisons.
 * ofMonth and ofYear turn the periods of the answer into lists of figures, which FigureRow draws.
 */
import { CardTitle } from '@/components/dashboards/CardTitle';
import { type Figure, FigureRow } from '@/components/dashboards/FigureRow';
import { FiguresCard } from '@/components/dashboards/FiguresCard';
import { getText } from '@/core/texts';
import type { Requested } from '@/state/useRequest';
import type { PeriodFigures } from '@/state/year';
import type { Summary } from '../records';

/**
 * Both lists have three places, so that the rows match. The year has no second comparison and
 * fills its middle place with null or an empty figure.
 */
const ofMonth = (month: PeriodFigures): Figure[] => [
  { value: month.salesMTD, caption: month.label },
  {
    value: month.varianceLMTD,
    caption: getText('lmtdText'),
    color: month.varianceLMTDColor,
  },
  {
    value: month.varianceLYSM,
    caption: getText('lysmText'),
    color: month.varianceLYSMColor,
  },
];

/** For a year there is no comparison with a month. */
const ofYear = (year: PeriodFigures): (Figure | null)[] => [
  { value: year.salesYTD, caption: year.label },
  year.varianceLYTD ? null : {},
  { value: year.varianceLYTD, caption: getText('lyText'), color: year.varianceLYTDColor },
];

/** A figure for the month and the financial year, with comparisons. */
export const SummaryCard = ({ request }: { request: Requested<Summary> }) => {
  // One period is enough for the card; with neither, the data count as absent. The other period
  // then becomes {}, so its row stays, without values.
  const { data } = request;
  return (
    <FiguresCard request={request} data={data.mtdDetails || data.ytdDetails ? data : undefined}>
      {({ label, mtdDetails, ytdDetails }) => (
        <>
          <CardTitle title={`${label ?? ''} ${getText('summary')}`.trim().toUpperCase()} />
          <FigureRow title={getText('aggregatedMonth')} figures={ofMonth(mtdDetails ?? {})} />
          <FigureRow title={getText('aggregatedFY')} figures={ofYear(ytdDetails ?? {})} />
        </>
      )}
    </FiguresCard>
  );
};
