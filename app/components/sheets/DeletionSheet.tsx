import { CText } from '@/components/CText';
import { showError } from '@/components/messages/showError';
import { useArrival } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { navigateBack } from '@/core/navigation';
import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { QuestionSheet } from './QuestionSheet';

interface Props {
  question: string;
  text?: string;
  /** Creates the request that deletes it. */
  getRequest: () => AppAction;
  onDeleted: () => void;
  /** Tells people who have left the sheet meanwhile. */
  doneText: string;
  buttonIDs?: { no: string; yes: string };
}

/** Asks for confirmation before something is deleted for everybody. */
export const DeletionSheet = (props: Props) => {
  const { question, text, getRequest, onDeleted, doneText } = props;
  const { no, yes } = props.buttonIDs ?? { no: 'goBackBtn', yes: 'yesDelBtn' };
  const [send, isSending] = useWrite();
  useArrival(getRequest().form);
  const finish = (answer: unknown) => {
    if (!isEmpty(answer)) onDeleted();
  };
  return (
    <QuestionSheet
      question={question}
      flexValue={3}
      onClose={() => isSending || navigateBack()}
      isBusy={isSending}
      noID={no}
      yes={{
        testID: yes,
        text: getText('Delete'),
        onPress: () => send(getRequest(), finish, showError, doneText),
      }}
    >
      {text ? (
        <CText
          look="message"
          testID="subHeading"
          textMessage={text}
          style={{ textAlign: 'center' }}
        />
      ) : null}
    </QuestionSheet>
  );
};
