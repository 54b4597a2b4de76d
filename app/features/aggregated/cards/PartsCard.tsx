/*
 * Draws a breakdown as a title and a row of boxes, one per item. The request and its data go to
 * FiguresCard unchanged, and its function child lays out the figures. The variation is rounded to
 * one position, while the sales value is passed on as it came.
 */
import { Amount } from '@/components/dashboards/Amount';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard, type Shown } from '@/components/dashboards/FiguresCard';
import { KpiBox } from '@/components/dashboards/KpiBox';
import type { KpiItem } from '@/components/dashboards/records';
import { SideRow } from '@/components/dashboards/SideRow';
import { roundToOnePosition } from '@/core/utils/figures';

/**
 * The items have no ids, so their position in the list serves as the key.
 */
type Props = Shown<{ title?: string | null; items: KpiItem[] }>;

/** A breakdown, such as by source. */
export const PartsCard = (shown: Props) => (
  <FiguresCard {...shown}>
    {({ title, items }) => (
      <>
        <CardTitle title={title} />
        <SideRow>
          {items.map((item, index) => (
            <KpiBox
              key={index}
              label={item.label}
              share={item.contributionPercentage}
              relatedData={item.relatedData}
            >
              <Amount
                value={item.salesToday}
                variation={roundToOnePosition(item.salesVariation)}
                color={item.salesVarianceColor}
              />
            </KpiBox>
          ))}
        </SideRow>
      </>
    )}
  </FiguresCard>
);
