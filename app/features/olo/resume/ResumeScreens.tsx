import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CountdownTimer } from '@/components/charts/CountdownTimer';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { Answer } from '@/components/lists/Answer';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { RequestCard } from '@/components/requests/RequestCard';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { OLO_CALENDER_DATE_FORMAT } from '@/core/constants/shared';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { wp } from '@/core/utils';
import { convertTimeToUtcTime, formattedDateTime, getSecond } from '@/core/utils/dates';
import { useRequest } from '@/state/useRequest';
import { confirmResumption } from '../confirmations';
import { OloSheetTitle } from '../forms/OloSheetTitle';
import { OloStepButtons } from '../forms/OloStepButtons';
import { getSubmitter } from '../forms/submitter';
import type { ChannelAction } from '../records';
import { RequestedChannels } from '../requests/RequestedChannels';
import { fetchResumeRequestAction, resumeRequestAction } from '../state';

const toResume = (action: ChannelAction): ChannelAction => ({
  ...action,
  action: 'RESUME',
  stopFor: 0,
  reason: '',
  actionTimeStamp: convertTimeToUtcTime(),
});

const Countdowns = ({ actions }: { actions: ChannelAction[] }) => (
  <ScrollView horizontal contentContainerStyle={styles.channels}>
    {actions.map(({ type, channel, stopFor, actionTimeStamp }) => (
      <View key={type} style={styles.channel}>
        <CountdownTimer
          ContainerSize={Math.max(wp(20), 84)}
          StrokeWidth={5}
          seconds={getSecond(stopFor)}
          dateTime={actionTimeStamp}
        />
        <CText look="strong" textMessage={channel} numberOfLines={1} />
      </View>
    ))}
  </ScrollView>
);

/** Resumes all channels of a request early. */
export const ResumeScreens = () => {
  const requestId = useParams('Resume');
  const details = useRequest(
    'resumeState',
    'resumeDetails',
    () => fetchResumeRequestAction(requestId),
    [requestId],
    { atFocus: true },
  );
  const [submit, isSending] = useSubmit(true);
  const request = details.data;
  const actions = request?.actions ?? [];

  const send = () => {
    if (!request) return;
    const { requestId, storeId } = request;
    const body = { ...getSubmitter(), actions: actions.map(toResume), storeId, requestId };
    submit(resumeRequestAction(body, confirmResumption(request)));
  };

  const approvedAt = [OLO_CALENDER_DATE_FORMAT, 'hh:mm A']
    .map((pattern) => formattedDateTime(request?.approvalTimeStamp, pattern))
    .join(' | ');
  return (
    <ScrollScreenContainerHOC>
      <OloSheetTitle title={getText('resumeOlo')} storeId={request?.storeId} />
      <View style={styles.content}>
        <Answer request={details}>
          {() => (
            <RequestCard
              header={<StopOLORequestHeader requestId={request?.requestId} />}
              lines={[{ icon: Images.images.requestCard.clock, text: approvedAt }]}
            >
              {actions.length > 0 ? (
                <>
                  <RequestedChannels actions={actions} />
                  <LabelledValue label={getText('currentStatus')}>
                    <Countdowns actions={actions} />
                  </LabelledValue>
                </>
              ) : (
                <LabelledValue label={getText('currentStatus')} value={getText('resumeError')} />
              )}
            </RequestCard>
          )}
        </Answer>
      </View>
      <OloStepButtons
        onBack={navigateBack}
        nextText={getText('Confirm')}
        onNext={send}
        isDisable={details.isLoading || actions.length === 0}
        loading={isSending}
      />
    </ScrollScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20 },
  channels: { gap: 16 },
  channel: { alignItems: 'center', gap: 8 },
});
