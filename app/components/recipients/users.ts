/*
 * Identifies people, lists them for selection and describes them in short texts. Whatever matches
 * people here goes through `idOf`, because some have only a `recipientId`.
 */
import { getLoggedInEmpId, getUserType } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import type { Entry } from './choice';
import type { User } from './records';

/**
 * Gives an empty string for a person with neither number; `toEntries` leaves such people out.
 */
export const idOf = ({ userId, recipientId }: User) => userId ?? recipientId ?? '';

/** The server also needs people's position in their list. */
export const withPositions = <Person extends User>(people: readonly Person[]) =>
  people.map((one, index) => ({ id: index + 1, ...one }));

export const toEntries = (people: readonly User[]): Entry[] => {
  const known = people.filter((one) => idOf(one) && one.name);
  const entries = known.map((one) => ({ key: idOf(one), text: `${one.name} (${idOf(one)})` }));
  // The map keeps one entry per key: a person listed twice stays at the first position, with the
  // text of the last record.
  return [...new Map(entries.map((entry) => [entry.key, entry])).values()];
};

/** The signed-in employee as a recipient. */
export const getSelf = () => {
  const employeeId = getLoggedInEmpId() ?? '';
  return {
    deviceOS: 'null',
    deviceToken: null,
    id: -1,
    name: getStore().getState().homeState.employeeDetails?.employeeName ?? '',
    role: getUserType() ?? '',
    userId: employeeId,
    recipientId: employeeId,
  };
};

export const isSelf = (one: User) => idOf(one) === getLoggedInEmpId();

interface Named {
  name?: string;
  recipientId?: string;
}

/** The first name and the number of the others. */
export const nameFirst = ([first, ...others]: readonly Named[] = []) => {
  const name = first?.name ?? first?.recipientId ?? '';
  // Three people give the first one's name and the number 2; an empty list gives an empty string.
  return others.length ? `${name} ${getText('and')} ${others.length} ${getText('others')}` : name;
};
