/*
 * Asks before channels are switched on again, then sends one of two writes. With a channel in the
 * route parameters only that channel is resumed, and the sheet just closes. Without one, all
 * channels of the request are resumed, and a second sheet shows the answer. Either way a request
 * id must be found first.
 */
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { ShowToastMessage } from '@/components/messages/toast';
import { Sheet } from '@/components/sheets/Sheet';
import { useWrite } from '@/components/useWrite';
import { oloRevamp } from '@/core/constants/shared';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { channelMapper, findFirstOloRequestId, getChannelRequest } from '../channels';
import type { LiveChannel, StopRequest } from '../records';
import { oloResumeAllChannels, oloResumeSingleChannels } from '../state';

/**
 * Builds the body for resuming a single channel. The list holds just that channel, the reason is a
 * fixed text because the user isn't asked for one, and the logged-in employee is named as
 * requester.
 */
const resumeRequest = (storeId: string, channel: LiveChannel): StopRequest => ({
  storeId,
  channels: [
    {
      channelType: channelMapper(channel),
      channelStatus: oloRevamp.channelStatus.inactive,
      channelIsPreMatureRequested: true,
    },
  ],
  reason: { reasonDetails: 'resuming', other: true, otherReason: 'other reason' },
  requester: { userId: getLoggedInEmpId() },
  extendRequest: false,
});

/** Asks for confirmation before one or all channels of a request are resumed. */
export const ResumeChannelConfiramtion = () => {
  const { channel, storeId, status, ...params } = useParams('OLO_RESUME_CHANNEL_CONFIRMATION');
  const [send, isSending] = useWrite();

  const resume = () => {
    // A channel determines its own request, and a requestId in the parameters is then ignored.
    // Without a channel that requestId comes first, and status is searched only if it is null or
    // undefined.
    const requestId = channel
      ? getChannelRequest(channel)?.reqId
      : (params.requestId ?? findFirstOloRequestId(status));
    // With no id there is nothing to send, so a toast appears and the sheet stays open.
    if (!requestId) ShowToastMessage();
    else if (channel) {
      const request = resumeRequest(storeId ?? '', channel);
      send(oloResumeSingleChannels(request, requestId), () => navigateBack());
    } else {
      send(oloResumeAllChannels(requestId), (resumeResp) => {
        // This sheet is left before the next one opens. The result sheet goes back one step when
        // closed, and with the opposite order that step would lead to this question again.
        navigateBack();
        navigate(NAVIGATION.OLO_ALL_RESUME_CONFIRMATION, { resumeResp });
      });
    }
  };

  return (
    <Sheet flexValue={3.4} onClose={navigateBack}>
      <View style={styles.sheet}>
        <CText
          look="title"
          role="heading"
          textMessage={getText('resumeMsg')}
          style={styles.title}
        />
        <View style={styles.buttons}>
          <CButton
            testID="goBackBtn"
            buttonText={getText('GoBack')}
            isOfflineModeEnabled
            onButtonClick={() => navigateBack()}
            buttonStyle={[styles.button, styles.goBack]}
            buttonTextStyle={styles.goBackText}
          />
          <CButton
            testID="resumeBtn"
            buttonText={getText('resume')}
            loading={isSending}
            onButtonClick={resume}
            buttonStyle={styles.button}
          />
        </View>
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, justifyContent: 'space-evenly', gap: 16, padding: 20 },
  title: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 16 },
  button: { flex: 1, width: 'auto' },
  goBack: { borderWidth: 1, borderColor: colors.lightGray, backgroundColor: colors.white },
  goBackText: { color: colors.black },
});
