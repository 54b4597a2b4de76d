import { type ReactNode, useState } from 'react';
import { TextWithButton } from '@/components/buttons/TextWithButton';
import { showError } from '@/components/messages/showError';
import { ShowToastMessage } from '@/components/messages/toast';
import { useWrite } from '@/components/useWrite';
import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { FormSheet } from './FormSheet';

interface ButtonProps {
  testID: string;
  text: string;
}

interface Mark {
  isTicked: boolean;
  toggle: () => void;
}

interface Props {
  title: string;
  /** It is marked already, so there is nothing to save. */
  isMarked: boolean;
  deletion: { testID: string; onPress: () => void };
  cancel: ButtonProps & {
    /** If unset, it removes the tick. */
    onPress?: () => void;
  };
  save: ButtonProps & { action: () => AppAction; onDone: () => void };
  children: (mark: Mark) => ReactNode;
}

/** Marks something that was sent, such as "critical", or deletes it. */
export const EditSheet = ({ title, isMarked, deletion, cancel, save, children }: Props) => {
  const [isTicked, setTicked] = useState(false);
  const [send, isSending] = useWrite();
  const { action, onDone, ...saveButton } = save;
  const finish = (answer: unknown) =>
    isEmpty(answer) ? ShowToastMessage(getText('notKnownIfArrived')) : onDone();

  return (
    <FormSheet
      title={title}
      isSending={isSending}
      aside={
        isSending ? null : (
          <TextWithButton
            {...deletion}
            title={getText('deleteTitle')}
            imagePath={Images.announcements.redBin}
          />
        )
      }
      discard={{ onPress: () => setTicked(false), ...cancel }}
      submit={{
        ...saveButton,
        isDisable: isMarked || !isTicked,
        onPress: () => send(action(), finish, showError),
      }}
    >
      {children({
        isTicked: isMarked || isTicked,
        toggle: () => !isMarked && !isSending && setTicked(!isTicked),
      })}
    </FormSheet>
  );
};
