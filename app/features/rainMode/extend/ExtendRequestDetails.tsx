import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { Facts } from '@/components/requests/RequestSheet';
import { HighSheet } from '@/components/sheets/HighSheet';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useField, useIsSending } from '@/state/drafts';
import { getFacts } from '../facts';
import { HOURS, HoursPicker } from '../HoursPicker';
import type { RainModeRequest } from '../records';
import { extendRainModeRequest } from '../state';

const SHORTEST = { minutes: HOURS.shortest };

/** Extends active restrictions. */
export const ExtendRequestDetails = () => {
  const { request = {} } = useParams('EXTENDRAINMODEREQUEST');
  const draft = useForm(`extension of restrictions ${request.rdmRequestId}`, SHORTEST);
  const [minutes, setMinutes] = useField(draft, 'minutes');
  const isSending = useIsSending(draft);
  const [send] = useWrite();

  const submit = () => {
    if (!request.rdmRequestId) return;
    send(
      extendRainModeRequest(request, minutes, draft.id),
      (requestDetails: RainModeRequest) =>
        navigate(NAVIGATION.EXTENSIONINFO, { requestDetails, isBackNavigation: false }),
      (error) => navigate(NAVIGATION.FAILURE_REQUEST, { error }),
      getText('extensionProcessing'),
    );
  };

  return (
    <HighSheet
      title={getText('extendRequest')}
      flexValue={0.18}
      footer={
        <View style={styles.foot}>
          <HoursPicker
            label={getText('selectExtendDuration')}
            minutes={minutes}
            onChange={setMinutes}
            disabled={isSending}
          />
          <CardButtons
            buttons={[
              {
                testID: 'cancelBtn',
                text: getText('Cancel'),
                onPress: () => navigateBack(),
                isOutLined: true,
                tint: colors.themeColor,
                isDisable: isSending,
              },
              {
                testID: 'submitBtn',
                text: getText('Submit'),
                onPress: submit,
                isDisable: !request.rdmRequestId,
                loading: isSending,
              },
            ]}
          />
        </View>
      }
    >
      <Facts rows={getFacts(request, true)} />
    </HighSheet>
  );
};

const styles = StyleSheet.create({ foot: { gap: 8 } });
