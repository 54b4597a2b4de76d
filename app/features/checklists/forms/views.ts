export { DirectQuestion, SectionBasedCheckList } from './FormSheet';
