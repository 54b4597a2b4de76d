import { useState } from 'react';
import { FlatList } from 'react-native';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { TabBar } from '@/components/lists/TabBar';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { questionsOf } from '../document';
import { CheckIdentifier } from '../forms/questions/CheckIdentifier';
import { FilledChecklist } from '../forms/report/FilledChecklist';
import { Speedometer } from '../forms/report/Speedometer';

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
          <FlatList
            key={title}
            testID="auditAnswers"
            data={questionsOf(ChecklistDetails.sections?.[section] ?? { sectionName: '' })}
            keyExtractor={({ id }, index) => `${id}#${index}`}
            renderItem={({ item }) => <CheckIdentifier isFromReport isAuditType item={item} />}
            initialNumToRender={5}
            ListHeaderComponent={
              <Speedometer scoreDetails={scoreDetails} isNonCompliant={section === 2} />
            }
            ListEmptyComponent={<EmptyCheckListView message={getText('checklistEmpty')} />}
          />
        )}
      </FilledChecklist>
    </ScreenContainerHOC>
  );
};
