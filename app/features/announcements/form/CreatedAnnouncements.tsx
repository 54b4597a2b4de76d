import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { Attachments, checkUploaded } from '@/components/files/Attachments';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { CountedField } from '@/components/inputs/CountedField';
import { SelectionField } from '@/components/inputs/SelectionField';
import { showError } from '@/components/messages/showError';
import { ShowToastMessage } from '@/components/messages/toast';
import { checkRecipients } from '@/components/recipients/checkRecipients';
import { showPlaces } from '@/components/recipients/choice';
import { useOffer, useRolesAndRegions } from '@/components/recipients/offer';
import { HighSheet } from '@/components/sheets/HighSheet';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty, isEmptyString } from '@/core/utils';
import { useField } from '@/state/drafts';
import { useFields } from '@/state/hooks';
import type { Announcement } from '../records';
import { createAnnouncement } from '../state';
import {
  createBody,
  EMPTY,
  FORM,
  getModifiedDocumentName,
  showSelectedRecepients,
} from './announcementForm';

const MOST_CHARACTERS = 50;

const showSuccess = (created: Announcement) => {
  if (!isEmpty(created)) navigate(NAVIGATION.ANNOUNCEMENTSUCCESS, { created });
};

/** A new announcement. */
export const CreatedAnnouncements = () => {
  const [send, isSendingFromHere] = useWrite();
  // Whoever has left while it was being sent finds it here until the server has it.
  const { createdAnnouncementLoader } = useFields('announementsState', 'createdAnnouncementLoader');
  const isSending = isSendingFromHere || createdAnnouncementLoader;
  const draft = useForm(FORM, EMPTY, isSending);
  const [title, setTitle] = useField(draft, 'title');
  const [description, setDescription] = useField(draft, 'description');
  const [isMandatory, setMandatory] = useField(draft, 'isMandatory');
  const [recipients] = useField(draft, 'recipients');
  const { roles, regions } = useRolesAndRegions();
  const offer = useOffer();
  const places = showPlaces(recipients);

  const openRecipients = () =>
    navigate(recipients.people.length ? NAVIGATION.CUSTOMIZEBYNAME : NAVIGATION.RECIPIENTS);

  const submit = () => {
    if (!checkUploaded(draft)) return;
    const form = draft.read();
    if (!checkRecipients(form.recipients, [roles, regions], offer.regions)) return;
    send(createAnnouncement(createBody(form, offer), draft.id), showSuccess, showError, () =>
      ShowToastMessage(getText('AnnouncementSent')),
    );
  };

  const discard = () => {
    const attachments = draft.get('attachments');
    draft.discard();
    draft.set('attachments', attachments);
  };

  return (
    <HighSheet
      title={getText('createannouncment')}
      footer={
        <CardButtons
          buttons={[
            {
              testID: 'discardAnnouncement',
              text: getText('discardText'),
              isOutLined: true,
              isDisable: isSending,
              onPress: discard,
            },
            {
              testID: 'submitAnnouncement',
              text: getText('Submit'),
              isDisable: isEmptyString(title) || isEmptyString(description),
              loading: isSending,
              onPress: submit,
            },
          ]}
        />
      }
    >
      <View style={styles.form}>
        <CountedField
          testID="titleInput"
          title={getText('title')}
          value={title}
          onChange={setTitle}
          maxLength={MOST_CHARACTERS}
          placeholder={getText('enterHere')}
          multiline={false}
          disabled={isSending}
        />
        <CountedField
          testID="descInput"
          title={getText('Description')}
          value={description}
          onChange={setDescription}
          maxLength={MOST_CHARACTERS}
          placeholder={getText('enterHere')}
          disabled={isSending}
        />
        <View>
          <SelectionField
            isTask
            testID="selectFunctionalityTestId"
            componentTitle={getText('recipientsTitle')}
            value={showSelectedRecepients(recipients)}
            action={openRecipients}
            disabled={isSending}
          />
          {places ? (
            <CText
              look="hint"
              testID="recipientPlaces"
              textMessage={places}
              numberOfLines={6}
              style={styles.places}
            />
          ) : null}
        </View>
        <Attachments
          draft={draft}
          title={getText('addAttachments')}
          getName={getModifiedDocumentName}
          disabled={isSending}
        />
        <CCheckbox
          testID="mandatoryBox"
          isCheck={isMandatory}
          onCheckboxPress={() => !isSending && setMandatory(!isMandatory)}
          label={getText('showMendatoryText')}
          look="body"
          numberOfLines={2}
        />
      </View>
    </HighSheet>
  );
};

const styles = StyleSheet.create({ form: { gap: 16, paddingTop: 8 }, places: { marginTop: 6 } });
