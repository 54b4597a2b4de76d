/*
 * Shows a manager's people as a paged list under two captions. The caller owns the request and
 * passes it in, so the same list serves both the paged team and the search results. The status of
 * the quarter decides for all rows at once whether payouts appear as finalized or estimated.
 */
import { memo, type ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Loader } from '@/components/lists/Answer';
import { PagedList } from '@/components/lists/PagedList';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images, readable } from '@/core/theme';
import type { Pages } from '@/state/useRequest';
import { isIncentivesFinalized } from '../helpers';
import { IncentivesErrorOrNoDataView } from '../IncentivesErrorOrNoDataView';
import type { QuarterId, Reportee } from '../records';
import { ReporteeFacts } from './ReporteeFacts';

/** Formats a payout with two decimals. */
const showPayout = (value: Reportee['OverallPayoutIncentive']) => {
  // Accepts numbers and numeric text alike. A missing value becomes the text "null" or
  // "undefined", which parses to NaN.
  const payout = Number.parseFloat(String(value));
  // For example, "7.5" gives "7.50%" and 0 gives "0.00%", so a payout of zero stays distinct from
  // an unknown one, shown as "--".
  return Number.isNaN(payout) ? '--' : `${payout.toFixed(2)}%`;
};

interface RowProps {
  reportee: Reportee;
  isFinalized: boolean;
  selectedQuarter: QuarterId;
}

/**
 * Memoized, so that adding a page doesn't render the existing rows again. This works only while
 * the props stay equal by identity, so pass the reportee object itself and not a fresh copy. The
 * whole record travels to the details screen, which takes the person from there.
 */
const ReporteeRow = memo(({ reportee, isFinalized, selectedQuarter }: RowProps) => (
  <Card
    testID="reportee"
    style={styles.row}
    onPress={() =>
      navigate(NAVIGATION.REPORTEE_DETAILS, {
        selectedQuarterDefault: selectedQuarter,
        employeeDetails: reportee,
      })
    }
  >
    <ReporteeFacts reportee={reportee} />
    <CText
      look="subtitle"
      color={isFinalized ? readable(colors.incentiveGreen) : colors.charcoal}
      textMessage={showPayout(reportee.OverallPayoutIncentive)}
    />
    <Image source={Images.images.arrow.rightArrowNew} resizeMode="contain" style={styles.chevron} />
  </Card>
));

interface Props {
  /**
   * Supplies the people and the loading state. Rows are keyed by employee id, with the position as
   * the fallback for people without one.
   */
  request: Pages<Reportee>;
  /** The status of the selected quarter. */
  status?: string | null;
  selectedQuarter: QuarterId;
  /** Replaces the message for an empty list. */
  failure?: ReactElement;
}

/** A list of people with their payouts. A tap opens the details. */
export const ReporteesList = ({ request, status, selectedQuarter, failure }: Props) => {
  // Drives both the caption and the color of the payouts, so the two can't disagree.
  const isFinalized = isIncentivesFinalized(status);
  return (
    <>
      <View style={styles.captions}>
        <CText look="caption" textMessage={getText('employee')} />
        <CText
          look="caption"
          textMessage={isFinalized ? getText('finalizedIncentive') : getText('estimatedIncentive')}
        />
      </View>
      <PagedList
        request={request}
        keyExtractor={({ EmployeeId }, index) => String(EmployeeId ?? index)}
        renderItem={({ item }) => (
          <ReporteeRow
            reportee={item}
            isFinalized={isFinalized}
            selectedQuarter={selectedQuarter}
          />
        )}
        keyboardShouldPersistTaps="handled"
        onEndReachedThreshold={0.5}
        loader={<Loader testID="activity-indicator" />}
        failure={
          failure ?? (
            <IncentivesErrorOrNoDataView error={getText('noRecordFoundForSelectedRange')} />
          )
        }
        contentContainerStyle={styles.content}
      />
    </>
  );
};

const styles = StyleSheet.create({
  captions: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  content: { flexGrow: 1, gap: 10, paddingHorizontal: 16, paddingBottom: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chevron: { width: 14, height: 14 },
});
