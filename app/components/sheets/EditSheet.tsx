import { type ReactNode, useState } from 'react';
import { TextWithButton } from '@/components/buttons/TextWithButton';
import { showError } from '@/components/messages/showError';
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
  /** It has the mark already: there is nothing to save. */
  isMarked: boolean;
  deletion: { testID: string; onPress: () => void };
  cancel: ButtonProps & {
    /** Takes the tick back if unset. */
    onPress?: () => void;
  };
  save: ButtonProps & { action: () => AppAction; onDone: () => void };
  children: (mark: Mark) => ReactNode;
}

/** What somebody has sent to others: it can still get a mark, such as "critical", or be deleted. */
export const EditSheet = ({ title, isMarked, deletion, cancel, save, children }: Props) => {
  const [isTicked, setTicked] = useState(false);
  const [send, isSending] = useWrite();
  const { action, onDone, ...saveButton } = save;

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
        onPress: () => send(action(), (answer) => !isEmpty(answer) && onDone(), showError),
      }}
    >
      {children({
        isTicked: isMarked || isTicked,
        toggle: () => !isMarked && !isSending && setTicked(!isTicked),
      })}
    </FormSheet>
  );
};
