import { CardButtons } from '@/components/buttons/CardButtons';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { showAlert } from '@/platform/alert';
import { discardDraft, getFormId } from '@/state/drafts';
import { useDispatch } from '@/state/hooks';
import { isAboutSame, type QueueEntry } from '../queue';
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
  const { form, draft, refusal, isUndecided } = entry;

  const send = () => {
    const isForced = isUndecided || refusal === undefined;
    dispatch(setSyncFlag(entry, { refusal: undefined, isUndecided: false, tries: 0, isForced }));
    dispatch(backgroundSyncItems());
  };

  const discard = () => {
    const { offlineSyncRequestQueue } = getStore().getState().ChecklistState;
    for (const one of Object.values(offlineSyncRequestQueue)) {
      if (isAboutSame(one, entry)) dispatch(removeChecklistItemRequest(one));
    }
    if (form) dispatch(discardDraft(form));
    if (draft) dispatch(discardDraft(getFormId(draft)));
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
          // Once it was opened again, the form may have other answers. The server takes no sections of
          // a checklist that was submitted.
          !form && !draft && button('sendStuck', getText('sendAnyway'), send),
        ]}
      />
    </>
  );
};
