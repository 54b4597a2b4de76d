import { useState } from 'react';
import { TabBar } from '@/components/lists/TabBar';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { questionsOf } from '../document';
import { FilledChecklist } from './filled/FilledChecklist';
import { FilledQuestions } from './filled/FilledQuestions';
import { Speedometer } from './filled/Speedometer';

/** The server groups the questions of an audit by result. Each group is a tab. */
const TABS = [
  { title: getText('All'), section: 0, testID: 'isValidUserID' },
  { title: getText('NonComplaint'), section: 2, testID: 'isValid_User_ID' },
  { title: getText('Compliant'), section: 1, testID: 'isValid_User_ID' },
];

/** The answers of an audit: all, compliant or non-compliant ones. */
export const AuditTabSection = () => {
  const { storeId = '', headerName, checklistType } = useParams('AuditTabSection');
  const [{ title, section, testID }, setTab] = useState(TABS[0]);
  return (
    <ScreenContainerHOC flexValue={0.15}>
      <FilledChecklist
        storeId={storeId}
        headerName={headerName}
        checklistType={checklistType}
        tabs={
          <TabBar
            tabs={TABS.map((tab) => tab.title)}
            selected={title}
            onSelect={(name) => setTab(TABS.find((tab) => tab.title === name) ?? TABS[0])}
          />
        }
      >
        {({ ChecklistDetails, scoreDetails }) => (
          <FilledQuestions
            key={title}
            testID={testID}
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
