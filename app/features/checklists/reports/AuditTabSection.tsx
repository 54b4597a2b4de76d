import { useState } from 'react';
import { TabBar } from '@/components/lists/TabBar';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { questionsOf } from '../document';
import { FilledChecklist } from './filled/FilledChecklist';
import { FilledQuestions } from './filled/FilledQuestions';
import { Speedometer } from './filled/Speedometer';

/** Each shows a section of the audit: the server sorts the questions by how they went. */
const TABS = [
  { title: getText('All'), section: 0 },
  { title: getText('NonComplaint'), section: 2 },
  { title: getText('Compliant'), section: 1 },
];

/** The answers of an audit, all of them or those that did or didn't comply. */
export const AuditTabSection = () => {
  const { storeId = '', headerName, checklistType } = useParams('AuditTabSection');
  const [{ title, section }, setTab] = useState(TABS[0]);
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
            testID="auditAnswers"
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
