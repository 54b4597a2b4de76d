import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { ShowToastMessage } from '@/components/messages/toast';
import { Facts } from '@/components/requests/RequestSheet';
import { HighSheet } from '@/components/sheets/HighSheet';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { getFacts } from '../facts';
import { HOURS, HoursPicker } from '../HoursPicker';
import type { RainModeRequest } from '../records';
import { extendRainModeRequest } from '../state';

/** Asks for more time for restrictions that hold. */
export const ExtendRequestDetails = () => {
  const { request = {} } = useParams('EXTENDRAINMODEREQUEST');
  const [minutes, setMinutes] = useState(HOURS.shortest);
  const [send, isSending] = useWrite();

  const submit = () => {
    if (!request.rdmRequestId) return;
    send(
      extendRainModeRequest(request.rdmRequestId, minutes),
      (requestDetails: RainModeRequest) => {
        if (isEmpty(requestDetails)) return;
        navigate(NAVIGATION.EXTENSIONINFO, { requestDetails, isBackNavigation: false });
      },
      (error) => navigate(NAVIGATION.FAILURE_REQUEST, { error }),
      () => ShowToastMessage(getText('extensionProcessing')),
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
