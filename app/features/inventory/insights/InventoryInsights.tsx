import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Answer } from '@/components/lists/Answer';
import { ListFilters } from '@/components/lists/ListFilters';
import { Sheet } from '@/components/sheets/Sheet';
import {
  clickIdentifiers,
  feature,
  handleRecordUserInteractionForButtonClick,
  recordUserInteraction,
  screens,
} from '@/core/analytics';
import { navigateBack } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText, type TextKey } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';
import { fetchInventoryInsightDetails } from '@/features/home/state';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { openReport } from '../doors';
import type { InventoryInsights as Insights } from '../records';
import { setInventoryReportDate } from '../state';
import { getDateRange, PERIODS } from './periods';

const { storesOffline, requestsApproved } = Images.images.home;

interface FigureProps {
  value?: number;
  one: TextKey;
  many: TextKey;
  icon: Picture;
}

const Figure = ({ value = 0, one, many, icon }: FigureProps) => (
  <Card style={styles.figure}>
    <Image source={icon} style={styles.icon} />
    <CText look="figure" textMessage={value} />
    <CText look="hint" textMessage={getText(value < 2 ? one : many)} />
  </Card>
);

/** How much was switched off in the employee's stores, by period. */
export const InventoryInsights = () => {
  const employee = useAppState((state) => state.homeState.employeeDetails?.employeeCode);
  const [period, setPeriod] = useState(PERIODS[0]);
  const { key, index, getWindow } = period;
  const request = useRequest(
    'homeState',
    'inventoryInsightData',
    employee && (() => fetchInventoryInsightDetails(employee, ...getWindow(), index, key)),
    [employee, key],
  );

  const choose = (next: typeof period) => {
    if (next === period || request.isLoading) return;
    setPeriod(next);
    const { home } = screens;
    recordUserInteraction(home.identifier, clickIdentifiers.tab, next.label, feature.inventory);
  };

  const viewReport = () => {
    const action = getText('viewMore');
    handleRecordUserInteractionForButtonClick(screens.home.identifier, action, feature.inventory);
    getStore().dispatch(setInventoryReportDate(getDateRange(PERIODS[0])));
    openReport('APPROVED');
  };

  return (
    <Sheet flexValue={2.5} onClose={navigateBack}>
      <View style={styles.content}>
        <View style={styles.header}>
          <CText
            look="title"
            role="heading"
            textMessage={getText('inventoryInsight')}
            style={styles.title}
          />
          <OloHWButton
            testID="viewReport"
            label={getText('viewReport')}
            displayIcon
            onPress={viewReport}
          />
        </View>
        <ListFilters filters={PERIODS} selected={period} onSelect={choose} />
        <Answer request={request}>
          {(data) => {
            const { allInventoryStoresInsight: all }: Insights = data[key];
            return (
              <View style={styles.figures}>
                <Figure
                  value={all?.totalOffProducts}
                  one="productTurnedOff"
                  many="ProductsTurnedOff"
                  icon={storesOffline}
                />
                <Figure
                  value={all?.totalOffRequests}
                  one="totalInventoryOffRequest"
                  many="totalInventoryOffRequests"
                  icon={requestsApproved}
                />
              </View>
            );
          }}
        </Answer>
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  content: { gap: 20, padding: 20 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  figures: { flexDirection: 'row', gap: 12 },
  figure: { flex: 1, gap: 6, padding: 14, borderWidth: 1, borderColor: colors.otherIconCon },
  icon: { width: fontScaling(32), height: fontScaling(32), resizeMode: 'contain' },
});
