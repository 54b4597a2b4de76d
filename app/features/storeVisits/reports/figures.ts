import type { Figure } from '@/components/insights/Figures';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import type { ReporteeFigures, VisitFigures } from '../records';

const { visitIcon, managerIcon, storeIconHome } = Images.storeBeat;

const visitsMade = (value = 0): Figure => ({
  icon: visitIcon,
  value,
  label: getText('visitsMade'),
});

/** How often stores were visited, and by how many managers. */
export const getVisitInfoCM = (figures: VisitFigures): Figure[] => [
  visitsMade(figures.numberOfVisitsMade),
  {
    icon: managerIcon,
    value: figures.numberOfDifferentVisitors ?? 0,
    label: getText('mngrsVisited'),
  },
];

/** How often managers have visited stores, and how many of theirs. */
export const getVisitInfoCMPlus = (figures: ReporteeFigures): Figure[] => [
  visitsMade(figures.visitsMade),
  {
    icon: storeIconHome,
    value: figures.storesCovered ?? 0,
    total: ` of ${figures.totalStores ?? 0}`,
    label: getText('storesCovered'),
  },
];
