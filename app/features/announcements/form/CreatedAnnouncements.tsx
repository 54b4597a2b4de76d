import { Attachments, checkUploaded } from '@/components/files/Attachments';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { CountedField } from '@/components/inputs/CountedField';
import { Field } from '@/components/inputs/Field';
import { showError } from '@/components/messages/showError';
import { checkRecipients } from '@/components/recipients/checkRecipients';
import { useOffer, useRecipientLookUps } from '@/components/recipients/offer';
import { RecipientsField } from '@/components/recipients/RecipientsField';
import { FormSheet } from '@/components/sheets/FormSheet';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useCheck, useField, useIsSending } from '@/state/drafts';
import type { Announcement } from '../records';
import { createAnnouncement } from '../state';
import {
  createBody,
  EMPTY,
  FORM,
  getModifiedDocumentName,
  isComplete,
  showSelectedRecepients,
} from './announcementForm';

const MOST_CHARACTERS = 50;

const showSuccess = (created: Announcement) =>
  navigate(NAVIGATION.ANNOUNCEMENTSUCCESS, { created });

/** A new announcement. */
export const CreatedAnnouncements = () => {
  const [send] = useWrite();
  const draft = useForm(FORM, EMPTY);
  const isSending = useIsSending(draft);
  const isFilledIn = useCheck(draft, isComplete);
  const [isMandatory, setMandatory] = useField(draft, 'isMandatory');
  const [recipients] = useField(draft, 'recipients');
  const { roles, places } = useRecipientLookUps(draft);
  const offer = useOffer();

  const openRecipients = () =>
    navigate(recipients.people.length ? NAVIGATION.CUSTOMIZEBYNAME : NAVIGATION.RECIPIENTS);

  const submit = () => {
    if (!checkUploaded(draft)) return;
    const form = draft.read();
    if (!checkRecipients(form.recipients, [roles, ...places], offer)) return;
    const action = createAnnouncement(createBody(form, offer), draft.id);
    send(action, showSuccess, showError, getText('AnnouncementSent'));
  };

  const discard = () => {
    const attachments = draft.get('attachments');
    draft.discard();
    draft.set('attachments', attachments);
  };

  return (
    <FormSheet
      title={getText('createannouncment')}
      isSending={isSending}
      discard={{ testID: 'discardAnnouncement', onPress: discard }}
      submit={{
        testID: 'submitAnnouncement',
        isDisable: !isFilledIn,
        onPress: submit,
      }}
    >
      <Field draft={draft} name="title">
        {(title, setTitle) => (
          <CountedField
            testID="titleInput"
            title={getText('title')}
            value={title}
            onChange={setTitle}
            maxLength={MOST_CHARACTERS}
            placeholder={getText('enterHere')}
            multiline={false}
          />
        )}
      </Field>
      <Field draft={draft} name="description">
        {(description, setDescription) => (
          <CountedField
            testID="descInput"
            title={getText('Description')}
            value={description}
            onChange={setDescription}
            maxLength={MOST_CHARACTERS}
            placeholder={getText('enterHere')}
          />
        )}
      </Field>
      <RecipientsField
        recipients={recipients}
        componentTitle={getText('recipientsTitle')}
        value={showSelectedRecepients(recipients)}
        action={openRecipients}
      />
      <Attachments
        draft={draft}
        title={getText('addAttachments')}
        getName={getModifiedDocumentName}
      />
      <CCheckbox
        testID="mandatoryBox"
        isCheck={isMandatory}
        onCheckboxPress={() => setMandatory(!isMandatory)}
        label={getText('showMendatoryText')}
        look="body"
        numberOfLines={2}
      />
    </FormSheet>
  );
};
