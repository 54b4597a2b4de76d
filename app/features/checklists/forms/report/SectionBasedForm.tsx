import { FilledChecklist, type FilledParams } from './FilledChecklist';
import { TabScreens } from './TabScreens';

/** Sections as they were answered. */
export const SectionBasedForm = (filled: FilledParams) => (
  <FilledChecklist {...filled}>
    {(document) => <TabScreens data={document} isFromCompliance={filled.isFromCompliance} />}
  </FilledChecklist>
);
