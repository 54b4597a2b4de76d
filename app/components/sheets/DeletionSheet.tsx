import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { showError } from '@/components/messages/showError';
import { useWrite } from '@/components/useWrite';
import { navigateBack } from '@/core/navigation';
import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { Sheet } from './Sheet';

interface Props {
  question: string;
  text?: string;
  /** Asks the server to delete it. */
  getRequest: () => AppAction;
  onDeleted: () => void;
}

/** Asks before something is deleted for everybody. */
export const DeletionSheet = ({ question, text, getRequest, onDeleted }: Props) => {
  const [send, isSending] = useWrite();
  const goBack = () => {
    if (!isSending) navigateBack();
  };
  const finish = (answer: unknown) => {
    if (!isEmpty(answer)) onDeleted();
  };
  return (
    <Sheet flexValue={3} onClose={goBack}>
      <View style={styles.sheet}>
        <View style={styles.texts}>
          <CText
            look="title"
            testID="heading"
            role="heading"
            textMessage={question}
            style={styles.text}
          />
          {text ? (
            <CText look="message" testID="subHeading" textMessage={text} style={styles.text} />
          ) : null}
        </View>
        <CardButtons
          buttons={[
            {
              testID: 'goBackBtn',
              text: getText('GoBack'),
              onPress: goBack,
              isOutLined: true,
              isDisable: isSending,
            },
            {
              testID: 'yesDelBtn',
              text: getText('Delete'),
              onPress: () => send(getRequest(), finish, showError),
              loading: isSending,
            },
          ]}
        />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, justifyContent: 'space-between', gap: 24, padding: 20, paddingTop: 28 },
  texts: { gap: 10 },
  text: { textAlign: 'center' },
});
