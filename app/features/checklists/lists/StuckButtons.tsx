import { CardButtons } from '@/components/buttons/CardButtons';
import { getText } from '@/core/texts';
import { showAlert } from '@/platform/alert';
import { discardDraft } from '@/state/drafts';
import { useDispatch } from '@/state/hooks';
import type { QueueEntry } from '../queue';
import { backgroundSyncItems, removeChecklistItemRequest, setSyncFlag } from '../state';

interface Props {
  entry: QueueEntry;
  /** Unset if another button opens the answers. */
  onSee?: () => void;
  isDisabled: boolean;
}

/** What people can do with a submitted checklist that isn't sent by itself. */
export const StuckButtons = ({ entry, onSee, isDisabled }: Props) => {
  const dispatch = useDispatch();
  const { form, refusal, isUndecided } = entry;

  const send = () => {
    const isForced = isUndecided || refusal === undefined;
    dispatch(setSyncFlag(entry, { refusal: undefined, isUndecided: false, tries: 0, isForced }));
    dispatch(backgroundSyncItems());
  };

  const discard = () => {
    dispatch(removeChecklistItemRequest(entry));
    if (form) dispatch(discardDraft(form));
  };

  const askWhetherToDiscard = () =>
    showAlert(getText('appName'), getText('discardAnswers'), [
      { text: getText('Cancel'), style: 'cancel' },
      { text: getText('discardText'), style: 'destructive', onPress: discard },
    ]);

  const button = (testID: string, text: string, onPress: () => void) => ({
    testID,
    text,
    onPress,
    isOutLined: true,
    isDisable: isDisabled,
  });
  const see = onSee && button('seeRefused', getText('seeAnswers'), onSee);
  return (
    <>
      {see ? <CardButtons buttons={[see]} /> : null}
      <CardButtons
        buttons={[
          button('discardStuck', getText('discardText'), askWhetherToDiscard),
          // Once it was opened again, the form may have other answers.
          !form && button('sendStuck', getText('sendAnyway'), send),
        ]}
      />
    </>
  );
};
