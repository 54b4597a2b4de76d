/*
 * Builds the complaints section from three requests in one slice. The first supplies the monthly
 * summary at the top and the weekly chart at the bottom. The other two meet in one card in
 * between: the food reasons are the rows above, and the remaining reasons form the card itself.
 * That card waits for both requests, but a failure of the food request is reported inside it and
 * leaves the other reasons visible.
 */
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FigureRow } from '@/components/dashboards/FigureRow';
import { FiguresCard, Reason } from '@/components/dashboards/FiguresCard';
import { Titled } from '@/components/dashboards/Titled';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { roundToOnePosition, roundToZeroPosition } from '@/core/utils/figures';
import { ReasonRows, ReasonsCard } from '../cards/ReasonsCard';
import { TrendCard } from '../cards/TrendCard';
import {
  fetchAggregateConcernData,
  fetchAggregatedFoodExperianceData,
  fetchAggregatedPreExperianceData,
  useFigures,
} from '../state';

const SLICE = 'aggregateConcernDetailsState';
const { aggregatedCriticalIcon, aggregatedByCategoryIcon } = Images.images.home;

/**
 * A row with a label and no figures. It takes the place of the food reasons when their request
 * fails, so the critical block keeps its row above the error.
 */
const SUM = { label: getText('overall') };

/** 0 is a valid figure, not a missing one. */
const written = (figure: string | number | null | undefined) => String(figure ?? '');

/** Customer complaints. */
export const AggregatedConcernDetails = () => {
  const concerns = useFigures(SLICE, 'aggreagteConcernData', fetchAggregateConcernData);
  const food = useFigures(SLICE, 'ConceFoodExperienceData', fetchAggregatedFoodExperianceData);
  // This request drives the shared card, with its loading flag joined to that of `food`. If this
  // one is done and `food` is not, `false || true` keeps the card loading, so the rows above don't
  // turn up late.
  const others = useFigures(SLICE, 'ConcePreExperienceData', fetchAggregatedPreExperianceData);
  const { productConcerns, weeklyData } = concerns.data.details ?? {};
  const reasons = others.data.details;
  // Concerns `food` alone. An error of `others` reaches the card through its `request`.
  const hasFailed = !isEmpty(food.error);
  // The template turns a missing title into an empty string, so `toUpperCase` has a string to work
  // on. The result serves as both the heading and the title of the chart.
  const weeklyTitle = `${weeklyData?.title ?? ''}`.toUpperCase();
  // The three summary figures are treated differently: the monthly value is rounded to a whole
  // number, the LMTD variance to one position, and the CPTK variance is shown as it was sent.
  // `written` then makes strings of them, so 0 becomes '0' and null becomes an empty string.
  return (
    <>
      <FiguresCard request={concerns} data={productConcerns}>
        {(concerned) => (
          <>
            <CardTitle
              title={`${getText('Concerns')} ${getText('summary')}`.toUpperCase()}
              remark={concerned.subLabel && `(${concerned.subLabel})`}
            />
            <FigureRow
              title={getText('aggregatedMonth')}
              figures={[
                {
                  value: written(roundToZeroPosition(concerned.mtdValue)),
                  caption: concerned.mtdLabel,
                },
                {
                  value: written(roundToOnePosition(concerned.lmtdVarinace)),
                  caption: `${getText('versus')} ${concerned.lmtdLabel ?? ''}`,
                  color: concerned.lmtdVarinaceColor,
                },
                {
                  value: written(concerned.cptkVariance),
                  caption: concerned.cptkLabel,
                  color: concerned.cptkVarianceColor,
                },
              ]}
            />
          </>
        )}
      </FiguresCard>
      <ReasonsCard
        request={{ ...others, isLoading: others.isLoading || food.isLoading }}
        data={reasons}
        title={getText('Proportions')}
        note={reasons?.subLabel}
        above={
          <>
            <ReasonRows
              rows={hasFailed ? [SUM] : food.data.details?.reasonDetails}
              heading={getText('critical')}
              icon={aggregatedCriticalIcon}
            />
            {hasFailed ? <Reason request={food} /> : null}
          </>
        }
        icon={aggregatedByCategoryIcon}
      />
      <Titled title={weeklyTitle} note={weeklyData?.subLabel}>
        <TrendCard isTitled request={concerns} data={weeklyData} title={weeklyTitle} />
      </Titled>
    </>
  );
};
