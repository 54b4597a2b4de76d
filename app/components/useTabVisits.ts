import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { recordTabVisit } from '@/core/analytics';
import { getLoggedInEmpId } from '@/core/session';

/** For analytics, the tabs of some screens are pages of their own. */
export const useTabVisits = (tab: string) => {
  const { name } = useRoute();
  useFocusEffect(useCallback(() => recordTabVisit(name, tab, getLoggedInEmpId()), [name, tab]));
};
