import { EVERYBODY, findPlace, type Level, PLACES } from '@/components/recipients/choice';
import { LevelFilter } from '@/components/recipients/LevelFilter';
import { useSubordinates } from '@/components/recipients/offer';
import { People } from '@/components/recipients/People';
import { Recipients } from '@/components/recipients/Recipients';
import type { User } from '@/components/recipients/records';
import { idOf } from '@/components/recipients/users';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useField } from '@/state/drafts';
import { useAnnouncementDraft } from './announcementForm';

const openForm = () => navigate(NAVIGATION.CREATEANNOUNCEMENTS);

const openLevel = (level: Level) => {
  if (level === 'role') navigate(NAVIGATION.FILTERRECIPIENTSBYROLE);
  else if (level === 'store') navigate(NAVIGATION.FILTERRECIPIENTSBYSTORE);
  else navigate(NAVIGATION.FILTERRECIPIENT, { from: PLACES[level] });
};

export const RecipientsScreen = () => (
  <Recipients
    draft={useAnnouncementDraft()}
    title={getText('recipientsTitle')}
    openLevel={openLevel}
    openByName={() => navigate(NAVIGATION.CUSTOMIZEBYNAME)}
    openForm={openForm}
  />
);

export const FilterRecipentsListRolePopup = () => (
  <LevelFilter draft={useAnnouncementDraft()} level="role" confirmText={getText('Confirm')} />
);

export const FilterRecipentsListStorePopup = () => (
  <LevelFilter draft={useAnnouncementDraft()} level="store" confirmText={getText('Continue')} />
);

export const FilterRecipentsListPopup = () => {
  const level = findPlace(useParams('FILTERRECIPIENT').from);
  return (
    <LevelFilter draft={useAnnouncementDraft()} level={level} confirmText={getText('Continue')} />
  );
};

export const CustomiseByName = () => {
  const [{ people }, setRecipients] = useField(useAnnouncementDraft(), 'recipients');
  const request = useSubordinates();
  const apply = (chosen: User[]) => {
    setRecipients({ ...EVERYBODY, people: chosen });
    openForm();
  };
  return (
    <People
      title={getText('selectByName')}
      request={request}
      chosen={people.length ? people.map(idOf) : null}
      buttonIDs={{ reset: 'Reset', apply: 'Apply' }}
      onApply={apply}
      onSwitch={() => navigate(NAVIGATION.RECIPIENTS)}
    />
  );
};
