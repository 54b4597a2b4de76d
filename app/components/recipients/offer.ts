import { useEffect, useMemo } from 'react';
import { getLoggedInEmpId, getNewUserRole } from '@/core/session';
import { useField } from '@/state/drafts';
import { useFields } from '@/state/hooks';
import { CHOICES_MS, useRequest } from '@/state/useRequest';
import { getCountryTree, keepStores, type Offer, type RecipientsDraft } from './choice';
import { fetchRecipientsData, fetchRegionData, fetchStoresData, getRolesData } from './state';

/** Everything that the employee can select recipients from, as far as it is loaded. */
export const useOffer = (): Offer => {
  const known = useFields('recipientState', 'recipientRolesData', 'getRegionData', 'storesData');
  return useMemo(() => {
    const roles = known.recipientRolesData[getNewUserRole() ?? ''] ?? [];
    return {
      roles: roles.flatMap(({ role }) => role ?? []),
      regions: known.getRegionData,
      stores: known.storesData,
    };
  }, [known]);
};

/** Loads the roles and regions that a form with recipients needs. */
export const useRolesAndRegions = () => {
  const about = [getLoggedInEmpId()];
  const options = { maxAge: CHOICES_MS };
  return {
    roles: useRequest('recipientState', 'recipientRolesData', getRolesData, about, options),
    regions: useRequest('recipientState', 'getRegionData', fetchRegionData, about, options),
  };
};

/** The people that the employee can select by name. */
export const useSubordinates = (isNeeded = true) =>
  useRequest('recipientState', 'recipientsData', isNeeded && fetchRecipientsData, [
    getLoggedInEmpId(),
  ]);

/** Loads the stores of the selected places, and deselects stores that lie elsewhere. */
export const useStores = (draft: RecipientsDraft, isNeeded = true, mayReachAll = true) => {
  const [recipients] = useField(draft, 'recipients');
  const { region, circle, cluster } = recipients.chosen;
  const { regions } = useOffer();
  const stores = useRequest(
    'recipientState',
    'storesData',
    isNeeded &&
      regions.length > 0 &&
      (() => fetchStoresData(getCountryTree(regions, recipients.chosen))),
    [getLoggedInEmpId(), region, circle, cluster],
  );
  const isKnown = stores.answeredAt !== undefined;
  const kept = isKnown ? keepStores(recipients, stores.data, mayReachAll) : recipients;
  useEffect(() => {
    if (kept !== recipients) draft.set('recipients', kept);
  }, [kept, recipients, draft]);
  return stores;
};

/** The requests that must have succeeded before a form without named people can be sent. */
export const useRecipientLookUps = (draft: RecipientsDraft) => {
  const [{ chosen }] = useField(draft, 'recipients');
  const { roles, regions } = useRolesAndRegions();
  const stores = useStores(draft, chosen.store !== null, false);
  return { roles, regions, places: chosen.store ? [regions, stores] : [regions] };
};
