import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { TabBar } from '@/components/lists/TabBar';
import { findDeclared } from '@/core/feature';
import type { HomeWidgetProps } from '@/core/homeParts';
import { getText } from '@/core/texts';
import { displayTabs } from '@/core/utils/dashboard';
import { useFields } from '@/state/hooks';
import { DailySales } from './DailySales';

const DAILY = getText('daily');

/** The sales card of the old home, with daily or monthly and yearly figures. */
export const SalesSelection = (props: HomeWidgetProps) => {
  const { userType } = useFields('homeState', 'userType');
  const [selected, setSelected] = useState<string>(DAILY);
  const tabs = displayTabs(userType);
  const Aggregated = findDeclared('homeWidgets', 'aggregatedSales');
  const Figures = selected === DAILY || !Aggregated ? DailySales : Aggregated;
  return (
    <View style={styles.block}>
      <CText
        look="subtitle"
        role="heading"
        testID="widgetHeaderTestId"
        textMessage={getText('storePerformance')}
        numberOfLines={2}
      />
      {tabs.length ? (
        <TabBar
          tabs={tabs}
          selected={selected}
          onSelect={(tab) => tab && setSelected(tab)}
          tabID="widgetTabsTestId"
          titleID="widgetTabsTextTestId"
        />
      ) : null}
      <Figures {...props} />
    </View>
  );
};

const styles = StyleSheet.create({ block: { gap: 10, paddingHorizontal: 16 } });
