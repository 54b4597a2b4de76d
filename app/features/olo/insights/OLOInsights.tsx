import { useState } from 'react';
import { InsightsSheet } from '@/components/insights/InsightsSheet';
import { PERIODS, type Period } from '@/components/insights/periods';
import { clickIdentifiers, recordClick, recordUserInteraction } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { getCurrentRouteName, NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { fetchOLOInsightAction } from '@/state/employee';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { Insights } from '../records';

const OLO = AppConstants.INV_CHANNEL_OLO;

/** "5:30" becomes "5hrs 30mins". */
const getHrsMin = (duration?: string | null) => {
  const [hours, minutes = '0'] = (duration ?? '').split(':');
  if (!hours) return '';
  const inHours = `${hours}${Number(hours) > 1 ? 'hrs' : 'hr'}`;
  return Number(minutes) ? `${inHours} ${minutes}${minutes === '1' ? 'min' : 'mins'}` : inHours;
};

/** How long channels were off in a period, and the number of requests. */
export const OLOInsights = () => {
  const employee = useAppState((state) => state.homeState.employeeDetails?.employeeCode);
  const [period, setPeriod] = useState(PERIODS[0]);
  const { key, getWindow } = period;
  const request = useRequest(
    'homeState',
    'oloInsightData',
    employee && (() => fetchOLOInsightAction(employee, ...getWindow(), key)),
    [employee, key],
    { atFocus: true },
  );
  const { totalOffDuration, totalOffRequests } =
    (request.data[key] as Insights | null)?.allStoresInsight ?? {};

  const choose = (next: Period) => {
    setPeriod(next);
    recordUserInteraction(getCurrentRouteName(), clickIdentifiers.tab, next.label, OLO);
  };
  const openList = () => {
    recordClick(getText('viewReport'), OLO);
    navigate(NAVIGATION.VIEW_REPORTS);
  };

  const isOne = totalOffRequests === 0 || totalOffRequests === 1;
  return (
    <InsightsSheet
      title={getText('oloInsight')}
      period={period}
      onSelect={choose}
      onViewReport={openList}
      request={request}
      off={{ value: getHrsMin(totalOffDuration), label: getText('durationTurnOff') }}
      requests={{
        value: totalOffRequests,
        label: getText(isOne ? 'OLOOffRequest' : 'OLOOffRequests'),
      }}
    />
  );
};
