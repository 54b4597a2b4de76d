import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Loader } from '@/components/lists/Answer';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { asList } from '@/core/utils/asList';
import { useRequest } from '@/state/useRequest';
import {
  createReportNavigationPath,
  findFailure,
  isIncentivesFinalized,
  useQuarters,
} from '../helpers';
import { IncentivesErrorOrNoDataView } from '../IncentivesErrorOrNoDataView';
import type { QuarterId } from '../records';
import { getAvailableKpisDetails } from '../state';
import { EstimatedIncentiveCard } from './EstimatedIncentiveCard';
import { IncentiveKpisList } from './IncentiveKpisList';

interface Props {
  selectedQuarter: QuarterId;
  employeeId?: string | number | null;
}

/** An employee's incentive for a quarter and its parts. */
export const MyIncentivesView = ({ selectedQuarter: quarterId, employeeId }: Props) => {
  const quarters = useQuarters();
  const incentive = useRequest(
    'storeIncentivesState',
    'availableKpisDetails',
    quarterId !== '' && (() => getAvailableKpisDetails({ quarterId, employeeId })),
    [employeeId, quarterId],
  );
  if (quarters.isLoading || incentive.isLoading) return <Loader testID="loading-indicator" />;

  const { data } = incentive;
  const kpis = asList(data.kpis);
  const failure = findFailure(quarters, incentive);
  if (failure || !kpis.length) {
    return (
      <View testID="no-data-view" style={styles.noData}>
        <IncentivesErrorOrNoDataView {...failure} />
      </View>
    );
  }

  const isFinal = isIncentivesFinalized(data.status);
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {data.transferCase ? (
        <View style={styles.banner}>
          <CText look="strong" color={colors.white} textMessage={getText('transferred')} />
        </View>
      ) : null}
      <EstimatedIncentiveCard
        incentive={data}
        isFinal={isFinal}
        handleReportNavigation={() =>
          navigate(
            NAVIGATION.INCENTIVES_REPORT_VIEWER,
            createReportNavigationPath(quarterId, employeeId),
          )
        }
      />
      {data.disclaimerText ? <CText look="hint" textMessage={data.disclaimerText} /> : null}
      {isFinal ? null : (
        <CText
          look="hint"
          textMessage={getText('estimatedIncentiveExcludesKPIsMarkedInGreyBelow')}
        />
      )}
      {/* All parts are closed when the quarter changes. */}
      <IncentiveKpisList key={`${employeeId} ${quarterId}`} kpis={kpis} isFinal={isFinal} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  noData: { flex: 1 },
  content: { gap: 10, paddingHorizontal: 16, paddingTop: 10, paddingBottom: 24 },
  // Attached to the card above.
  banner: {
    alignItems: 'center',
    marginTop: -10,
    marginHorizontal: -16,
    paddingVertical: 8,
    backgroundColor: readable(colors.themeColor),
  },
});
