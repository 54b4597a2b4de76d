import type { Figure } from '@/components/insights/Figures';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import type { ReporteeFigures, VisitFigures } from '../records';

const { visitIcon, managerIcon, storeIconHome } = Images.storeBeat;

const visitsMade = (value: string | number = '-'): Figure => ({
  icon: visitIcon,
  value,
  label: getText('visitsMade'),
});

/** The numbers of visits and of visiting managers. */
export const getVisitInfoCM = (figures: VisitFigures): Figure[] => [
  visitsMade(figures.numberOfVisitsMade),
  {
    icon: managerIcon,
    value: figures.numberOfDifferentVisitors ?? '-',
    label: getText('mngrsVisited'),
  },
];

/** The numbers of visits and of visited stores. */
export const getVisitInfoCMPlus = (figures: ReporteeFigures): Figure[] => [
  visitsMade(figures.visitsMade),
  {
    icon: storeIconHome,
    value: figures.storesCovered ?? '-',
    total: ` ${getText('of')} ${figures.totalStores ?? '-'}`,
    label: getText('storesCovered'),
  },
];
