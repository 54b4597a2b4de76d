import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Card } from '@/components/Card';
import { useParams } from '@/core/navigation';
import { colors, Images } from '@/core/theme';
import { useIsLoading } from '../helpers';
import { MyIncentivesView } from '../own/MyIncentivesView';
import type { QuarterId } from '../records';
import { StoreIncentivesHeader } from '../StoreIncentivesHeader';
import { ReporteeFacts } from './ReporteeFacts';

/** A team member's incentive, as they see it themselves. */
export const ReporteeDetails = () => {
  const { selectedQuarterDefault, employeeDetails } = useParams('REPORTEE_DETAILS');
  const { top } = useSafeAreaInsets();
  const isLoading = useIsLoading('own');
  const [selectedQuarter, selectQuarter] = useState<QuarterId>('');
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <StoreIncentivesHeader
        key={`${employeeDetails?.EmployeeId} ${selectedQuarterDefault}`}
        title="View Reportee"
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
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
  },
  picture: { width: 44, height: 44 },
});
