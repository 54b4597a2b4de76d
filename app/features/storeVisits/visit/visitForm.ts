import { type AddedFile, keyOf } from '@/components/files/addedFiles';
import { getStore } from '@/core/store';
import { type Draft, isBeingSent, isTyped, openDraft } from '@/state/drafts';
import type { Visit, VisitBody, VisitedStore } from '../records';
import { getOpenVisit } from '../state';
import { onSaveHandling, type VisitForm } from '../visitBody';

export type VisitDraft = Draft<VisitForm>;

/** The form's values from the last saved visit. */
export const toForm = (visit: Visit): VisitForm => ({
  brightSpots: visit.brightSpots ?? '',
  setbacksAndChallenges: visit.setbacksAndChallenges ?? '',
  growthIdeas: visit.growthIdeas ?? '',
  privateNotes: visit.privateNotes ?? '',
  attachments: visit.attachments ?? [],
});

/** Before the visit has an id, the draft is named after the store. */
export const getFormName = ({ visitId }: Visit, { storeId }: VisitedStore) =>
  `visit ${visitId ?? storeId}`;

/** The current visit, for code that runs after an answer. */
export const readVisit = () => getOpenVisit(getStore().getState().storeBeatState);

/** The draft of notes that were typed before the visit was known. */
export const openEarlyForm = ({ storeId }: VisitedStore): VisitDraft =>
  openDraft(getFormName({}, { storeId }), toForm({}));

/** Moves these notes to the visit's draft. */
const keepEarly = (early: VisitDraft, form: VisitDraft) => {
  const { attachments, knownPhotos: _, ...rest } = early.read();
  for (const [name, value] of Object.entries(rest)) {
    if (value) form.set(name as keyof typeof rest, value);
  }
  const held = form.get('attachments');
  const added = attachments.filter((file) => !held.some((one) => keyOf(one) === keyOf(file)));
  if (added.length) form.set('attachments', [...held, ...added]);
  early.discard();
};

/**
 * Once photos were added or removed here, adds those that another phone has saved since, and drops
 * those that it has removed.
 */
export const takeNewPhotos = (form: VisitDraft, held: AddedFile[] = form.get('attachments')) => {
  const { attachments: saved } = form.initial;
  if (held === saved) return;
  const { knownPhotos } = form.read();
  const isNew = ({ url = '' }: AddedFile) =>
    knownPhotos?.includes(url) === false && !held.some((one) => one.url === url);
  // An answer may lack the list.
  const isGone = ({ url = '' }: AddedFile) =>
    readVisit().attachments && knownPhotos?.includes(url) && !saved.some((one) => one.url === url);
  form.set('attachments', [...held.filter((one) => !isGone(one)), ...saved.filter(isNew)]);
  form.set(
    'knownPhotos',
    saved.flatMap(({ url }) => url ?? []),
  );
};

/** The draft of the current visit. */
export const openVisitForm = (store: VisitedStore): VisitDraft => {
  const visit = readVisit();
  const form: VisitDraft = openDraft(getFormName(visit, store), toForm(visit));
  const early = openEarlyForm({ storeId: visit.storeId ?? store.storeId });
  const state = getStore().getState();
  const isOther = early.id !== form.id && !isBeingSent(state, form.id);
  if (isOther && isTyped(state, early)) keepEarly(early, form);
  takeNewPhotos(form);
  return form;
};

/** The body with what another phone has saved since it was made. */
export const renewBody = (body: VisitBody): VisitBody => {
  const { visitId, storeId = '', storeAddress: address, startTime } = body;
  if (readVisit().visitId !== visitId) return body;
  const form = openVisitForm({ storeId, address });
  return { ...body, ...onSaveHandling({ storeId, address }, form.read(), startTime), startTime };
};
