import { useState } from 'react';
import { View } from 'react-native';
import { ChoiceHeader } from '@/components/headers/ChoiceHeader';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import type { HomeWidgetProps } from '@/core/homeParts';
import { getText } from '@/core/texts';
import { FiguresOfDay } from './FiguresOfDay';
import { FiguresOfYear } from './FiguresOfYear';

const MODES = [
  { name: getText('today'), Figures: FiguresOfDay },
  { name: getText('aggregatedFY'), Figures: FiguresOfYear },
];

const isSriLanka = getCurrentBrand(BRANDS.SRI_LANKA);

/** The figures of today or of the financial year, for the home's store or all stores. */
export const KpiHomeWidget = ({ refresh }: HomeWidgetProps) => {
  const [mode, setMode] = useState(0);
  const { Figures } = MODES[mode];
  return (
    <View testID="kpiHomeWidget">
      <ChoiceHeader
        title={isSriLanka ? getText('dailyKpiTitle') : getText('performanceTitle')}
        choices={isSriLanka ? undefined : MODES.map(({ name }) => name)}
        selected={mode}
        onSelect={setMode}
      />
      <Figures refresh={refresh} />
    </View>
  );
};
