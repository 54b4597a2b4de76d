import { keyOf } from '@/components/files/attachments';
import { getStore } from '@/core/store';
import { type Draft, isBeingSent, isTyped, openDraft } from '@/state/drafts';
import type { Visit, VisitedStore } from '../records';
import { getOpenVisit } from '../state';
import type { VisitForm } from '../visitBody';

export type VisitDraft = Draft<VisitForm>;

/** What people find in the form: the visit as it was last saved. */
export const toForm = (visit: Visit): VisitForm => ({
  brightSpots: visit.brightSpots ?? '',
  setbacksAndChallenges: visit.setbacksAndChallenges ?? '',
  growthIdeas: visit.growthIdeas ?? '',
  privateNotes: visit.privateNotes ?? '',
  attachments: visit.attachments ?? [],
});

/** A visit that the server knows nothing of yet goes by its store. */
export const getFormName = ({ visitId }: Visit, { storeId }: VisitedStore) =>
  `visit ${visitId ?? storeId}`;

/** The visit as it stands now, for steps that follow an answer. */
export const readVisit = () => getOpenVisit(getStore().getState().storeBeatState);

/** What was typed for a store before the phone knew of a visit there. */
export const openEarlyForm = ({ storeId }: VisitedStore): VisitDraft =>
  openDraft(getFormName({}, { storeId }), toForm({}));

/** Once the phone knows of the visit, that belongs to it. */
const keepEarly = (early: VisitDraft, form: VisitDraft) => {
  const { attachments, ...rest } = early.read();
  for (const [name, value] of Object.entries(rest)) {
    if (value) form.set(name as keyof typeof rest, value);
  }
  const held = form.get('attachments');
  const added = attachments.filter((file) => !held.some((one) => keyOf(one) === keyOf(file)));
  if (added.length) form.set('attachments', [...held, ...added]);
  early.discard();
};

/** The form of the visit as it stands now. */
export const openVisitForm = (store: VisitedStore): VisitDraft => {
  const visit = readVisit();
  const form: VisitDraft = openDraft(getFormName(visit, store), toForm(visit));
  const early = openEarlyForm({ storeId: visit.storeId ?? store.storeId });
  const state = getStore().getState();
  const isOther = early.id !== form.id && !isBeingSent(state, form.id);
  if (isOther && isTyped(state, early)) keepEarly(early, form);
  return form;
};
