import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { DocRow } from '@/components/files/DocRow';
import { Answer } from '@/components/lists/Answer';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { Sheet } from '@/components/sheets/Sheet';
import { navigateBack, navigateHome, useParams } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useRequest } from '@/state/useRequest';
import { BannerOutSideGeoFence } from '../BannerOutSideGeoFence';
import type { Visit } from '../records';
import { StoreBeatHeader } from '../StoreBeatHeader';
import { getLastVisitByStore, getLastVisitInfo, getVisitById } from '../state';
import { showVisitDateFormat } from '../texts';
import { RenderPrivateNote } from '../visit/RenderPrivateNote';
import { TaskList } from '../visit/TaskList';

/** Loads the visit for the sheet. */
const useVisit = () => {
  const { params = {}, myReport = false, isStoreView = false } = useParams('VisitReportView');
  const { visitId, storeId = '' } = params;
  const getQuestion = () => {
    if (myReport) return ['visitByIdData', visitId && (() => getVisitById(visitId))] as const;
    const about = { ...params, storeId };
    return isStoreView
      ? (['lastVisitByStoreData', () => getLastVisitByStore(about)] as const)
      : (['lastVisitInfoData', () => getLastVisitInfo(about)] as const);
  };
  const [field, ask] = getQuestion();
  return useRequest('storeBeatState', field, ask, [field, params]);
};

/** The server sends private notes to everybody, but only their author may see them. */
const isShowPrivateNote = ({ visitorId, privateNotes }: Visit) =>
  Boolean(visitorId && privateNotes) && visitorId === getLoggedInEmpId();

const Report = ({ visit }: { visit: Visit }) => {
  const { visitorRole, visitorName, startTime, endTime, geoFencingData } = visit;
  const { brightSpots, setbacksAndChallenges, growthIdeas, attachments } = visit;
  const { associatedTasks = [], associatedTickets = [] } = visit;
  const actions = [...associatedTasks, ...associatedTickets];
  return (
    <>
      <StoreBeatHeader isOngoing={false} reportData={visit} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        {geoFencingData ? null : <BannerOutSideGeoFence isOngoing={false} />}
        <Card style={styles.card}>
          <LabelledValue label={getText('managerName')}>
            <CText
              look="subtitle"
              textMessage={[visitorRole, visitorName].filter(Boolean).join('-')}
            />
          </LabelledValue>
          <View style={styles.times}>
            <LabelledValue
              label={getText('started')}
              value={showVisitDateFormat(startTime)}
              style={styles.time}
            />
            <LabelledValue
              label={getText('ended')}
              value={showVisitDateFormat(endTime)}
              style={styles.time}
            />
          </View>
          <Note title={getText('whatWell')} text={brightSpots} />
          {setbacksAndChallenges ? (
            <Note title={getText('areasOfOppotunity')} text={setbacksAndChallenges} />
          ) : null}
          {growthIdeas ? <Note title={getText('growth')} text={growthIdeas} /> : null}
          {attachments?.length ? (
            <LabelledValue label={getText('attachments')}>
              <DocRow documents={attachments} />
            </LabelledValue>
          ) : null}
          {isShowPrivateNote(visit) ? <RenderPrivateNote reportData={visit} /> : null}
          {actions.length ? (
            <View style={styles.actions}>
              <CText look="subtitle" role="heading" textMessage={getText('linkedAction')} />
              <TaskList taskData={actions} reportData={visit} />
            </View>
          ) : null}
        </Card>
      </ScrollView>
    </>
  );
};

const Note = ({ title, text }: { title: string; text?: string }) => (
  <LabelledValue label={title}>
    <CText look="value" textMessage={text} />
  </LabelledValue>
);

/** The notes of a visit with its photos, tasks and tickets. */
export const ReportView = () => {
  const { from } = useParams('VisitReportView');
  const request = useVisit();
  // After ending a visit, Close must not return to it.
  const close = () => (from === getText('visitScreen') ? navigateHome() : navigateBack());
  return (
    <Sheet flexValue={0.15} onClose={close}>
      <Answer request={request} errorText={request.error.error_description}>
        {(visit) => <Report visit={visit} />}
      </Answer>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  // Without a height of its own, so that the sheet doesn't jump when the report replaces the loader.
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 0, backgroundColor: colors.lightWhite },
  content: { gap: 12, padding: 16, paddingBottom: 24 },
  card: { gap: 16, padding: 16 },
  times: { flexDirection: 'row', gap: 12 },
  time: { flex: 1 },
  actions: { gap: 8 },
});
