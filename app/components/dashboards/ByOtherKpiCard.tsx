import { CardTitle } from './CardTitle';
import { FiguresCard, type Shown } from './FiguresCard';
import { KpiCard } from './KpiCard';
import type { KpiRow } from './records';
import { SideRow } from './SideRow';

interface Props extends Shown<KpiRow> {
  /** What the parts are, such as "Channel": it heads their figures by the hour. */
  headerTitle?: string;
}

/** The parts of the sales in a row that scrolls sideways. */
export const ByOtherKpiCard = ({ request, data, headerTitle }: Props) => {
  const items = data?.cardsData;
  return (
    <FiguresCard request={request} data={items}>
      {(cards) => (
        <>
          <CardTitle title={data?.title} note={data?.mtdVsLmtdLabel} />
          <SideRow>
            {cards.map((item, index) => (
              <KpiCard key={index} item={item} headerTitle={headerTitle} />
            ))}
          </SideRow>
        </>
      )}
    </FiguresCard>
  );
};
