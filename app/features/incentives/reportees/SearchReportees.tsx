/*
 * Searches the team while the user types. The trimmed text passes through `useSettled`, and the
 * settled name triggers one request whose people are shown as a single page. Loading, failure and
 * results exclude each other and are checked in that order. The results have their own field in
 * the store, so the team list behind this screen keeps its people.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { CText } from '@/components/CText';
import { CTextInput } from '@/components/inputs/CTextInput';
import { useSettled } from '@/components/inputs/useSettled';
import { Loader } from '@/components/lists/Answer';
import { Screen } from '@/components/Screen';
import { navigateBack, useParams } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { asList } from '@/core/utils/asList';
import { inOnePage, useRequest } from '@/state/useRequest';
import { findFailure } from '../helpers';
import { IncentivesErrorOrNoDataView } from '../IncentivesErrorOrNoDataView';
import { getMyReporteesDetails } from '../state';
import { ReporteesList } from './ReporteesList';

/** The most results. A longer name finds the others. */
const MOST = 100;

/** Searches a manager's team by name. */
export const SearchReportees = () => {
  const { selectedQuarter = '', selectedReporteesRole } = useParams('SEARCH_REPORTEE');
  // Limits the search to the designation passed by the caller. The range of payouts and the place
  // aren't part of the query, so those filters don't narrow the results.
  const reporteeRole = selectedReporteesRole?.designations_name ?? undefined;
  const [text, setText] = useState('');
  const employeeName = useSettled(text.trim());
  // An empty name passes no function, so nothing is requested before the user types. The final
  // `true` selects the action whose answer goes to the search field instead of the team list.
  const request = useRequest(
    'storeIncentivesState',
    'myReporteesDetailsForSearch',
    employeeName &&
      (() =>
        getMyReporteesDetails(
          { quarterId: selectedQuarter, reporteeRole, employeeName, pageNo: 1, pageSize: MOST },
          true,
        )),
    [getLoggedInEmpId(), selectedQuarter, reporteeRole, employeeName],
  );
  const list = asList(request.data.tvrEmployees);

  const getResults = () => {
    if (!text) return null;
    // The second condition covers the time before the name settles. After "Ann" is extended to
    // "Anna", the settled name is still "Ann", and without this check its results would appear
    // under the new text.
    if (request.isLoading || text.trim() !== employeeName) {
      return <Loader testID="activity-indicator" />;
    }
    // Checked only after loading, so that the failure of an earlier name isn't shown for the
    // current one.
    const failure = findFailure(request);
    if (failure) {
      return (
        <View testID="error-view" style={styles.error}>
          <IncentivesErrorOrNoDataView isFromSearch {...failure} />
        </View>
      );
    }
    // The count is that of the people received, so it can't exceed the requested page size, even
    // if more people match.
    return (
      <>
        <CText
          look="strong"
          textMessage={`${list.length} ${getText('resultsAvailable')}`}
          style={styles.count}
        />
        <ReporteesList
          request={inOnePage(request, list)}
          status={request.data.status}
          selectedQuarter={selectedQuarter}
        />
      </>
    );
  };

  return (
    <Screen>
      <View style={styles.row}>
        <CTextInput
          shouldAutoFocus
          testID="searchReporteeInput"
          aria-label={getText('searchWithNamePlaceholder')}
          placeholder={getText('searchWithNamePlaceholder')}
          returnKeyType="search"
          autoCorrect={false}
          value={text}
          onChangeText={setText}
          textInputWrapper={styles.input}
        />
        <IconButton
          testID="close-button"
          name={getText('Close')}
          icon={Images.images.hoc.close}
          size={18}
          tint={colors.charcoal}
          onPress={() => navigateBack()}
          style={styles.close}
        />
      </View>
      {getResults()}
    </Screen>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10, paddingLeft: 16 },
  input: { flex: 1 },
  close: { width: 52 },
  count: { paddingTop: 4, paddingHorizontal: 16 },
  error: { flex: 1 },
});
