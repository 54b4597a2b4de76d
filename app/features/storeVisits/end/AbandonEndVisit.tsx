import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { Sheet } from '@/components/sheets/Sheet';
import { navigateBack, navigateHome, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { readVisit } from '../visit/visitForm';
import { useEnding } from './useEnding';

/** Ends or abandons a visit after a confirmation. */
export const AbandonEndVisit = () => {
  const params = useParams('AbandonEndVisit');
  const { description, isEndVisit = false, endVisitData, form = '' } = params;
  const { abandon, end, isSending, isBusy } = useEnding(form);

  /** While the visit is being ended, its form can't be used, so Close goes home. */
  const close = () => (isSending ? navigateHome() : navigateBack());

  const act = () => {
    if (!isEndVisit) abandon();
    else if (endVisitData) end(endVisitData);
  };

  return (
    <Sheet flexValue={isEndVisit ? 3.2 : 3} onClose={close}>
      <View style={styles.sheet}>
        <CText look="title" role="heading" textMessage={description} style={styles.text} />
        <CardButtons
          buttons={[
            {
              testID: 'goback',
              text: getText('noGoBack'),
              onPress: close,
              isOutLined: true,
              isDisable: isBusy,
            },
            {
              testID: 'visitAction',
              text: getText(isEndVisit ? 'endVisit' : 'abandon'),
              onPress: act,
              loading: isBusy,
              // A visit that was never started can be abandoned offline.
              isOfflineModeEnabled: !isEndVisit && !readVisit().visitId,
            },
          ]}
        />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, justifyContent: 'space-between', gap: 24, padding: 20, paddingTop: 28 },
  text: { textAlign: 'center' },
});
