import { useMemo } from 'react';
import { getLoggedInEmpId, getNewUserRole } from '@/core/session';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { Offer, RecipientChoice } from './choice';
import { getCountryTree } from './choice';
import { fetchRegionData, fetchStoresData, getRolesData } from './state';

/** What the signed-in employee may choose recipients from, as far as it is known by now. */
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

/** Asks for the roles and the regions that a form with recipients can't do without. */
export const useRolesAndRegions = () => {
  const about = [getLoggedInEmpId()];
  return {
    roles: useRequest('recipientState', 'recipientRolesData', getRolesData, about),
    regions: useRequest('recipientState', 'getRegionData', fetchRegionData, about),
  };
};

/** The stores of the places that were chosen. */
export const useStores = ({ chosen }: RecipientChoice, regions: Offer['regions']) => {
  const { region, circle, cluster } = chosen;
  const ask = () => fetchStoresData(getCountryTree(regions, chosen));
  return useRequest('recipientState', 'storesData', regions.length > 0 && ask, [
    getLoggedInEmpId(),
    region,
    circle,
    cluster,
  ]);
};
