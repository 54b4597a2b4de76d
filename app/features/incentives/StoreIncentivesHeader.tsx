import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { useRequest } from '@/state/useRequest';
import type { QuarterId } from './records';
import { type Locks, Stepper } from './Stepper';
import { getAvailableQuarterDetails } from './state';

const QUARTERS = 4;

interface QuarterProps extends Locks {
  /** Also called once the quarters are loaded. */
  onQuarterSelected: (id: QuarterId) => void;
  /** By default the latest quarter. */
  selectedQuarterDefault?: QuarterId;
}

const IncentiveQuarterNavigator = ({
  onQuarterSelected,
  selectedQuarterDefault,
  ...locks
}: QuarterProps) => {
  const { data, isLoading, error } = useRequest(
    'storeIncentivesState',
    'availableQuartersDetails',
    () => getAvailableQuarterDetails(QUARTERS),
    [],
  );
  const [chosen, choose] = useState(selectedQuarterDefault);
  const position = chosen === undefined ? 0 : data.findIndex(({ id }) => id === chosen);
  const { id = '', name } = data[position] ?? {};

  // A layout effect: nothing may show before a quarter is selected. A failed request changes
  // nothing.
  const isKnown = data.length > 0;
  useLayoutEffect(() => {
    if (isKnown) onQuarterSelected(id ?? '');
  }, [isKnown, id]);

  const stepTo = (next: number) => {
    const quarter = data[next];
    return quarter && (() => choose(quarter.id ?? undefined));
  };
  const getLabel = () => {
    if (isLoading) return getText('loadingQuarters');
    return isEmpty(error) ? name || getText('noData') : getText('quartersFailed');
  };
  return (
    <Stepper
      {...locks}
      names={[getText('earlierQuarter'), getText('laterQuarter')]}
      left={stepTo(position + 1)}
      right={stepTo(position - 1)}
      label={`${getLabel()} `}
    />
  );
};

/** The title and the selected quarter. */
export const StoreIncentivesHeader = ({ title, ...quarter }: QuarterProps & { title: string }) => (
  <View testID="quarter-selector" style={styles.row}>
    <BackTitle testID="backButton" title={title} style={styles.title} />
    <View testID="incentiveQuarterNavigator" style={styles.quarter}>
      <IncentiveQuarterNavigator {...quarter} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingLeft: 16,
    paddingRight: 4,
    paddingVertical: 6,
    backgroundColor: colors.lightWhite,
  },
  // Long quarter names wrap, so that the title stays complete.
  title: { flexShrink: 0 },
  quarter: { flexShrink: 1 },
});
