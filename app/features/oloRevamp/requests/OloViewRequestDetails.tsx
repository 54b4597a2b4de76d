import { ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { Answer } from '@/components/lists/Answer';
import { Pill } from '@/components/Pill';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { IconLine } from '@/components/requests/IconLine';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { Person } from '@/components/requests/Person';
import { Sheet } from '@/components/sheets/Sheet';
import { flatButton } from '@/components/styles';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { useRequest } from '@/state/useRequest';
import { getStoreWithAddress } from '../RequestSummary';
import type { RequestDetails } from '../records';
import { getOloReqDetails } from '../state';
import { getStatusLine, getViewScreenBadgeStatus } from '../status';
import { OloHistoryList } from './OloHistoryList';
import { canDecide, canResumeAll } from './requestActions';
import { useDecision } from './useDecision';

const StatusBadge = ({ details }: { details: RequestDetails }) => {
  const { status, color, bgColor } = getViewScreenBadgeStatus(details);
  return (
    <Pill
      testID="statusBadge"
      text={status}
      color={color}
      background={bgColor}
      style={styles.badge}
    />
  );
};

const Facts = ({ details }: { details: RequestDetails }) => (
  <ScrollView
    style={styles.card}
    contentContainerStyle={styles.facts}
    showsVerticalScrollIndicator={false}
  >
    <LabelledValue
      label={getText('store')}
      value={getStoreWithAddress(details.storeId, details.storeAddress)}
    />
    <View style={styles.halves}>
      <LabelledValue
        label={getText('requestIdLabel')}
        value={details.requestId}
        style={styles.half}
      />
      <LabelledValue
        label={getText('createdLabel')}
        value={formattedDateTime(details.createdTimestamp, 'h.mmA, D MMMM')}
        style={styles.half}
      />
    </View>
    <View style={styles.halves}>
      <LabelledValue label={getText('submittedBy')} style={styles.half}>
        <Person {...details.requester} />
      </LabelledValue>
      <LabelledValue label={getText('approver')} style={styles.half}>
        <Person {...details.approvedBy} />
      </LabelledValue>
    </View>
    <LabelledValue label={getText('currentStatus')}>
      <IconLine testID="currentStatus" {...getStatusLine(details)} />
    </LabelledValue>
    <LabelledValue label={getText('reqHistory')}>
      <OloHistoryList historyList={details.oloHistory ?? []} />
    </LabelledValue>
  </ScrollView>
);

/** One request in full, with what the user may do about it now. */
export const OloViewRequestDetails = () => {
  const { viewRequestId: requestId = '' } = useParams('oloNewViewRequestDetails');
  const request = useRequest(
    'oloRevampState',
    'oloReqDetailsResult',
    () => getOloReqDetails(requestId),
    [requestId],
    { atFocus: true },
  );
  const decide = useDecision();

  return (
    <Sheet flexValue={0.3} onClose={navigateBack}>
      <View style={styles.sheet}>
        <View style={styles.header}>
          <OloRequestHeader leftTitle={getText('viewRequest')} />
          {isEmpty(request.data) ? null : <StatusBadge details={request.data} />}
        </View>
        <Answer request={request} emptyText={getText('someErrorOccMsg')}>
          {(details) => (
            <>
              <Facts details={details} />
              {canDecide(details) ? <DecisionButtons {...decide(requestId)} /> : null}
              {canResumeAll(details) ? (
                <CButton
                  testID="resumeAllBtn"
                  buttonText={getText('resumeAll')}
                  onButtonClick={() =>
                    navigate(NAVIGATION.OLO_RESUME_CHANNEL_CONFIRMATION, { requestId })
                  }
                  buttonStyle={flatButton}
                />
              ) : null}
            </>
          )}
        </Answer>
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: {
    flexGrow: 1,
    flexShrink: 1,
    gap: 12,
    paddingTop: 10,
    paddingHorizontal: 20,
    paddingBottom: 20,
    backgroundColor: colors.lightWhite,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: { alignSelf: 'center' },
  card: {
    // The sheet keeps its height while the history grows.
    flexGrow: 1,
    flexBasis: 0,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.dividerColor,
    backgroundColor: colors.white,
  },
  facts: { gap: 18, padding: 16 },
  halves: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
