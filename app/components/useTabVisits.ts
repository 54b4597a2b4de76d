import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { recordPageVisits } from '@/core/analytics';
import { getLoggedInEmpId } from '@/core/session';

/** For analytics, the tabs of some screens are pages of their own. */
export const useTabVisits = (tab: string) =>
  useFocusEffect(useCallback(() => recordPageVisits(tab, undefined, getLoggedInEmpId()), [tab]));
