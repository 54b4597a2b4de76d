import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CardButtons } from '@/components/requests/CardButtons';
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { Sheet } from '@/components/sheets/Sheet';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { showError } from '../showError';
import { deleteTask } from '../state';

/** Asks before a task is deleted for everybody. */
export const TaskDeleteConfiramtion = () => {
  const { requestedData = {} } = useParams('TaskDeleteConfirmation');
  const [send, isSending] = useWrite();

  const goBack = () => {
    if (!isSending) navigateBack();
  };
  const finish = (answer: unknown) => {
    if (!isEmpty(answer)) navigate(NAVIGATION.TASK_DELETE_SUCCESS);
  };
  const remove = () => send(deleteTask(requestedData.notificationId ?? ''), finish, showError);

  return (
    <Sheet flexValue={3} onClose={goBack}>
      <View style={styles.sheet}>
        <CText
          look="title"
          role="heading"
          textMessage={getText('deleteMesgTask')}
          style={styles.question}
        />
        <CardButtons
          buttons={[
            { testID: 'goBackBtn', text: getText('GoBack'), onPress: goBack, isOutLined: true },
            {
              testID: 'yesDelBtn',
              text: getText('Delete'),
              onPress: remove,
              loading: isSending,
            },
          ]}
        />
      </View>
    </Sheet>
  );
};

export const TaskDeleteSuccess = () => (
  <OutcomeSheet
    picture={Images.announcements.delBin}
    title={getText('thatsAWrap')}
    text={getText('taskDelMsg')}
    flexValue={1.4}
    onClose={() => navigate(NAVIGATION.HOME2)}
  />
);

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, justifyContent: 'space-between', gap: 24, padding: 20, paddingTop: 28 },
  question: { textAlign: 'center' },
});
