import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { ShowToastMessage } from '@/components/messages/toast';
import { Sheet } from '@/components/sheets/Sheet';
import { useWrite } from '@/components/useWrite';
import { RAINMODE } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { RequestFacts } from '../RequestFacts';
import type { RainModeRequest } from '../records';
import { endRainModeRequest } from '../state';

interface Props {
  request: RainModeRequest;
  onEnded?: () => void;
}

/** Asks before restrictions end early. */
export const EndQuestion = ({ request, onEnded }: Props) => {
  // Only this sheet's own request keeps its button busy: nothing else may hold an ending up.
  const [send, isSending] = useWrite();

  const end = () => {
    if (!request.rdmRequestId) return;
    send(
      endRainModeRequest(request.rdmRequestId),
      () => {
        onEnded?.();
        navigateBack();
      },
      (error) => navigate(NAVIGATION.FAILURE_REQUEST, { error }),
      () => ShowToastMessage(RAINMODE.STATUSDETAILS.RESTRICTIONENDED),
    );
  };

  return (
    <Sheet flexValue={1.8} onClose={() => navigate(NAVIGATION.HOME2)}>
      <View style={styles.sheet}>
        <View style={styles.question}>
          <CText
            look="title"
            role="heading"
            textMessage={getText('areYouSureToEndRainModeRequest')}
            style={styles.text}
          />
          <RequestFacts isShort request={request} />
        </View>
        <CardButtons
          buttons={[
            {
              testID: 'goBackBtn',
              text: getText('GoBack'),
              onPress: () => navigateBack(),
              isOutLined: true,
              tint: colors.themeColor,
              isDisable: isSending,
            },
            { testID: 'yesEndBtn', text: getText('yesEnd'), onPress: end, loading: isSending },
          ]}
        />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, justifyContent: 'space-between', gap: 20, padding: 20, paddingTop: 24 },
  question: { alignItems: 'center', gap: 16 },
  text: { textAlign: 'center' },
});
