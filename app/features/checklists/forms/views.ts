export { DirectQuestion } from './DirectQuestion';
export { SectionBasedCheckList } from './SectionBasedCheckList';
