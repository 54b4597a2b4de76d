/*
 * Shows the answers of an audit under three tabs. The route's parameters go to FilledChecklist,
 * which hands the document to the function inside it, and the selected tab picks one section of
 * that document for FilledQuestions. A new tab changes the key, so the list of questions is
 * mounted anew while FilledChecklist stays.
 */
import { useState } from 'react';
import { TabBar } from '@/components/lists/TabBar';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useTabVisits } from '@/components/useTabVisits';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { questionsOf } from '../document';
import { FilledChecklist } from './filled/FilledChecklist';
import { FilledQuestions } from './filled/FilledQuestions';
import { Speedometer } from './filled/Speedometer';

/** The server groups the questions of an audit by result. Each group is a tab. */
const SECTIONS: Record<string, number> = {
  [getText('All')]: 0,
  [getText('NonComplaint')]: 2,
  [getText('Compliant')]: 1,
};

/** The answers of an audit: all, compliant or non-compliant ones. */
export const AuditTabSection = () => {
  const { storeId = '', ...audit } = useParams('AuditTabSection');
  const [tab, setTab] = useState(getText('All'));
  useTabVisits(tab);
  // The index in the server's sections, not the position of the tab: the second tab reads section
  // 2, the third reads section 1. If the section is missing, an unnamed one without questions
  // takes its place.
  const section = SECTIONS[tab];
  return (
    <ScreenContainerHOC flexValue={0.15}>
      <FilledChecklist
        {...audit}
        storeId={storeId}
        tabs={<TabBar tabs={Object.keys(SECTIONS)} selected={tab} onSelect={setTab} />}
      >
        {({ ChecklistDetails, scoreDetails }) => (
          <FilledQuestions
            key={tab}
            testID={section ? 'isValid_User_ID' : 'isValidUserID'}
            isAuditType
            questions={questionsOf(ChecklistDetails.sections?.[section] ?? { sectionName: '' })}
            ListHeaderComponent={
              <Speedometer scoreDetails={scoreDetails} isNonCompliant={section === 2} />
            }
          />
        )}
      </FilledChecklist>
    </ScreenContainerHOC>
  );
};
