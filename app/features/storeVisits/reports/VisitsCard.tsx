import type { ReactNode } from 'react';
import { CardButtons } from '@/components/buttons/CardButtons';
import { RequestCard } from '@/components/requests/RequestCard';
import { getText } from '@/core/texts';

/** The content above the list, which scrolls and reloads with it. */
export interface ListProps {
  children: ReactNode;
  onReload: () => void;
}

interface Props {
  /** The store or the manager. */
  title: string;
  figures: { label: string; value?: number }[];
  onViewAll: () => void;
  onViewLast: () => void;
}

/** The number of visits to a store or by a manager. */
export const VisitsCard = ({ title, figures, onViewAll, onViewLast }: Props) => (
  <RequestCard
    title={title}
    details={figures.map(({ label, value = '-' }) => ({ label, value: String(value) }))}
  >
    <CardButtons
      buttons={[
        {
          testID: 'viewAllVisits',
          text: getText('viewAllVisitText'),
          onPress: onViewAll,
          isOutLined: true,
        },
        { testID: 'viewLastVisit', text: getText('viewLastVisit'), onPress: onViewLast },
      ]}
    />
  </RequestCard>
);
