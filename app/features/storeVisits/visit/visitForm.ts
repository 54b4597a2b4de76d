import { getStore } from '@/core/store';
import { type Draft, openDraft } from '@/state/drafts';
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

/** The same of its form. */
export const openVisitForm = (store: VisitedStore): VisitDraft => {
  const visit = readVisit();
  return openDraft(getFormName(visit, store), toForm(visit));
};

/** What was typed before a visit could be started belongs to it from then on. */
export const keepTyped = (typed: VisitDraft, form: VisitDraft) => {
  if (typed.id === form.id) return;
  const { attachments, ...notes } = typed.read();
  for (const [name, text] of Object.entries(notes)) {
    if (text) form.set(name as keyof typeof notes, text);
  }
  if (attachments.length) form.set('attachments', attachments);
  typed.discard();
};
