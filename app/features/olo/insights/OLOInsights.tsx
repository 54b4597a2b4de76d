import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { TextWithArrow } from '@/components/buttons/TextWithArrow';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { TabBar } from '@/components/lists/TabBar';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { clickIdentifiers, recordClick, recordUserInteraction } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { TIME_PERIOD } from '@/core/constants/shared';
import { getCurrentRouteName, NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import type { AppState } from '@/core/store';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';
import {
  getFirstDayMonth,
  getFirstDayPreviousMonth,
  getFirstDayWeek,
  getLastDayPreviousMonth,
} from '@/core/utils/dates';
import { fetchOLOInsightAction } from '@/features/home/state';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { Insights } from '../records';

const { storesOffline, requestsApproved } = Images.images.home;

const OLO = AppConstants.INV_CHANNEL_OLO;

interface Period {
  key: keyof AppState['homeState']['oloInsightData'];
  bounds: () => [from: number, to: number];
}

const PERIODS: Record<string, Period> = {
  [TIME_PERIOD[0]]: { key: 'thisWeek', bounds: () => [getFirstDayWeek(), Date.now()] },
  [TIME_PERIOD[1]]: { key: 'thisMonth', bounds: () => [getFirstDayMonth(), Date.now()] },
  [TIME_PERIOD[2]]: {
    key: 'lastMonth',
    bounds: () => [getFirstDayPreviousMonth(), getLastDayPreviousMonth()],
  },
};

/** "5:30" is "5hrs 30mins". */
const getHrsMin = (duration = '') => {
  const [hours, minutes = '0'] = duration.split(':');
  if (!hours) return '';
  const inHours = `${hours}${Number(hours) > 1 ? 'hrs' : 'hr'}`;
  return Number(minutes) ? `${inHours} ${minutes}${minutes === '1' ? 'min' : 'mins'}` : inHours;
};

interface FigureProps {
  icon: Picture;
  value?: string | number;
  label: string;
}

const Figure = ({ icon, value, label }: FigureProps) => (
  <Card style={styles.figure}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <View style={styles.texts}>
      <CText look="subtitle" textMessage={value} />
      <CText look="hint" textMessage={label} />
    </View>
  </Card>
);

/** For how long channels were off in a period, and how often that was asked for. */
export const OLOInsights = () => {
  const { employeeDetails } = useFields('homeState', 'employeeDetails');
  const [period, setPeriod] = useState<string>(TIME_PERIOD[0]);
  const { key: target, bounds } = PERIODS[period];
  const employee = employeeDetails?.employeeCode;
  const { data, isLoading } = useRequest(
    'homeState',
    'oloInsightData',
    employee && (() => fetchOLOInsightAction(employee, ...bounds(), target)),
    [employee, target],
    { atFocus: true },
  );
  const { totalOffDuration, totalOffRequests } =
    (data[target] as Insights | null)?.allStoresInsight ?? {};

  const select = (title: string) => {
    setPeriod(title);
    recordUserInteraction(getCurrentRouteName(), clickIdentifiers.tab, title, OLO);
  };
  const close = () => {
    recordClick(getText('Back'));
    navigateBack();
  };
  const openList = () => {
    recordClick(getText('viewReport'), OLO);
    navigate(NAVIGATION.VIEW_REPORTS);
  };

  const isOne = totalOffRequests === 0 || totalOffRequests === 1;
  return (
    <ScreenContainerHOC flexValue={2.5} isControlledNavigation onClosePress={close}>
      <View style={styles.header}>
        <CText look="title" role="heading" textMessage={getText('oloInsight')} />
        <TextWithArrow dynamicText={getText('viewReport')} handleNavigation={openList} />
      </View>
      <TabBar tabs={TIME_PERIOD} selected={period} onSelect={select} />
      {isLoading ? (
        <ActivityIndicator size="large" color={colors.themeColor} style={styles.figures} />
      ) : (
        <View style={styles.figures}>
          <Figure
            icon={storesOffline}
            value={getHrsMin(totalOffDuration)}
            label={getText('durationTurnOff')}
          />
          <Figure
            icon={requestsApproved}
            value={totalOffRequests}
            label={getText(isOne ? 'OLOOffRequest' : 'OLOOffRequests')}
          />
        </View>
      )}
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: 20,
  },
  figures: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 12,
    minHeight: fontScaling(90),
    margin: 20,
  },
  figure: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: fontScaling(36), height: fontScaling(36) },
  texts: { flex: 1, gap: 2 },
});
