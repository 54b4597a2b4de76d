import type { ReactNode } from 'react';
import { CardButtons } from '@/components/buttons/CardButtons';
import { RequestCard } from '@/components/requests/RequestCard';
import { getText } from '@/core/texts';

/** What stands above a list of such cards scrolls with them, and is asked for anew with them. */
export interface ListProps {
  children: ReactNode;
  onReload: () => void;
}

interface Props {
  /** Whose visits these are, or of which store. */
  title: string;
  figures: { label: string; value?: number }[];
  onViewAll: () => void;
  onViewLast: () => void;
}

/** How often a store was visited, or a manager has visited stores. */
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
