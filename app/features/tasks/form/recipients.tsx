/*
 * Connects the general recipient screens to the draft of the task form. Without a store, the
 * screens for filters and for names share one draft, so a choice made on one is seen by the
 * others. Selecting by name also works for a visited store, which has its own draft and its own
 * list of people.
 */
import { EVERYBODY, findPlace, type Level, PLACES } from '@/components/recipients/choice';
import { LevelFilter } from '@/components/recipients/LevelFilter';
import { useSubordinates } from '@/components/recipients/offer';
import { People } from '@/components/recipients/People';
import { Recipients } from '@/components/recipients/Recipients';
import type { User } from '@/components/recipients/records';
import { idOf, isSelf } from '@/components/recipients/users';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useField } from '@/state/drafts';
import { getFirstStaff, useTaskDraft } from './taskForm';
import { useStaff } from './useStaff';

/**
 * The form must receive the same storeId again, because it determines the draft that holds the
 * selection.
 */
const openForm = (storeId?: string[]) =>
  navigate(NAVIGATION.TASK_CREATE, storeId ? { from: 'storeBeat', storeId } : { from: 'task' });

/**
 * Roles and stores have screens of their own; the other levels share one, which learns from
 * PLACES[level] what to show.
 */
const openLevel = (level: Level) => {
  if (level === 'role') navigate(NAVIGATION.FILTER_TASK_ROLE);
  else if (level === 'store') navigate(NAVIGATION.FILTER_TASK_STORE);
  else navigate(NAVIGATION.FILTER_TASK_REGION, { from: PLACES[level] });
};

/**
 * The call of openForm is wrapped so that no argument handed over by Recipients can be taken for a
 * storeId.
 */
export const RecipientsScreen = () => (
  <Recipients
    draft={useTaskDraft()}
    title={getText('recipients')}
    openLevel={openLevel}
    openByName={() => navigate(NAVIGATION.TASK_BY_NAME, {})}
    openForm={() => openForm()}
  />
);

export const FilterRecipentsListRolePopup = () => (
  <LevelFilter draft={useTaskDraft()} level="role" />
);

export const FilterRecipentsListStorePopup = () => (
  <LevelFilter draft={useTaskDraft()} level="store" />
);

export const FilterRecipentsListPopup = () => {
  // Turns the value that openLevel sent as from back into a level.
  const level = findPlace(useParams('FilterTaskRegion').from);
  return <LevelFilter draft={useTaskDraft()} level={level} />;
};

/** Selects people from the employee's team or from a visited store. */
export const CustomiseByName = () => {
  const { storeId } = useParams('TaskByName');
  const [recipients, setRecipients] = useField(useTaskDraft(storeId), 'recipients');
  // Both hooks run at every render, as React requires, but storeId decides which of the two lists
  // is used below.
  const staff = useStaff(storeId);
  const users = useSubordinates(!storeId);
  // The employee is left out of these ids and is offered separately through withSelf.
  const chosen = recipients.people.filter((one) => !isSelf(one)).map(idOf);

  const apply = (people: User[]) => {
    // Spreading EVERYBODY first replaces the whole former choice, so no filter chosen earlier
    // stays in the draft beside the named people.
    setRecipients({ ...EVERYBODY, people });
    openForm(storeId);
  };

  // In a store where nobody is selected yet, the default from getFirstStaff is shown as chosen. It
  // is not written to the draft until the user applies it.
  return (
    <People
      title={getText('customizeByName')}
      request={storeId ? staff : users}
      chosen={storeId && !recipients.people.length ? getFirstStaff(staff.data).map(idOf) : chosen}
      withSelf
      onApply={apply}
      onSwitch={storeId ? undefined : () => navigate(NAVIGATION.TASK_RECIPIENTS)}
    />
  );
};
