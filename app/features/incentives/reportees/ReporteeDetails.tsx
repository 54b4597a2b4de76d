/*
 * Shows one team member's facts above the same incentive view that employees use for themselves.
 * The person and the initial quarter arrive as navigation parameters. The header reports the
 * selected quarter, which is kept here and passed on to the incentive view together with the
 * person's id. Without a person only the header appears.
 */
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Card } from '@/components/Card';
import { Screen } from '@/components/Screen';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useIsLoading } from '../helpers';
import { MyIncentivesView } from '../own/MyIncentivesView';
import type { QuarterId } from '../records';
import { StoreIncentivesHeader } from '../StoreIncentivesHeader';
import { ReporteeFacts } from './ReporteeFacts';

/** A team member's incentive, as they see it themselves. */
export const ReporteeDetails = () => {
  const { selectedQuarterDefault, employeeDetails } = useParams('REPORTEE_DETAILS');
  const isLoading = useIsLoading('own');
  // Changes only through the header's callback. The header's key combines person and initial
  // quarter, so a change of either mounts a new header instead of keeping the state of the old
  // one.
  const [selectedQuarter, selectQuarter] = useState<QuarterId>('');
  return (
    <Screen>
      <StoreIncentivesHeader
        key={`${employeeDetails?.EmployeeId} ${selectedQuarterDefault}`}
        title={getText('viewReportee')}
        selectedQuarterDefault={selectedQuarterDefault}
        onQuarterSelected={selectQuarter}
        isNavigationDisabled={isLoading}
      />
      {employeeDetails ? (
        <>
          <Card testID="reporteeCard" style={styles.card}>
            <Image
              source={Images.incentives.userDetails}
              resizeMode="contain"
              style={styles.picture}
            />
            <ReporteeFacts reportee={employeeDetails} />
          </Card>
          <MyIncentivesView
            selectedQuarter={selectedQuarter}
            employeeId={employeeDetails.EmployeeId}
          />
        </>
      ) : null}
    </Screen>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
  },
  picture: { width: 44, height: 44 },
});
