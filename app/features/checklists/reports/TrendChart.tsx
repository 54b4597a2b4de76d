/*
 * Shows how a checklist did on the six days that end at reportListDate, in one store or in all.
 * TrendChart and DMTrendChart turn their route parameters into the props of Trend, which makes the
 * request and draws the cards, the graphs and the button for details. The two dates in the state
 * have different roles: reportListDate sets the period and is sent with the request, while
 * weekDate selects the day whose figures the cards show.
 */
import dayjs from 'dayjs';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { Answer } from '@/components/lists/Answer';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAppState, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { DAY } from '../rules';
import { fetchDetailedReportData, fetchDetailedReportDataOfStore, getStoreIds } from '../state';
import { CardView } from './CardView';
import { ReportHead } from './filled/ReportHead';
import { CompletionGraph, ComplianceGraph, numberOf } from './TrendGraphs';
import { useToday } from './useToday';

interface Props {
  checklistName: string;
  checklistType?: string | null;
  /** A store or "All Stores". */
  store: string;
  /** Opened from the list of stores, above the trend of all stores. */
  isOfListedStore?: boolean;
  /**
   * Only passed on to the form that the button opens. The trend itself doesn't depend on it.
   */
  isFromCompliance?: boolean;
}

/**
 * Only the type is lowered, so the constant has to be in lower case. A missing type is no audit.
 */
const isAudit = (type: string | null | undefined) => type?.toLowerCase() === AppConstants.AUDIT;

/** The results of a checklist on six days. */
const Trend = (props: Props) => {
  const { checklistName, checklistType, store, isOfListedStore, isFromCompliance } = props;
  const { reportListDate, weekDate } = useFields('ChecklistState', 'reportListDate', 'weekDate');
  useToday();
  const isAllStores = store === AppConstants.ALLSTORES;
  const last = dayjs(reportListDate).startOf('day');
  // weekDate is left out on purpose of the request: it only selects an entry of the answer.
  const asked = {
    storeIds: getStoreIds(store),
    checklistName,
    checklistType,
    date: last.format(DAY),
  };
  // A separate field, so that the trend in the screen below keeps its data.
  const field = isOfListedStore ? 'reportListDMDetails' : 'reportListDetails';
  // Uses the same condition as `field`. The two belong together and have to change together.
  const fetch = isOfListedStore ? fetchDetailedReportDataOfStore : fetchDetailedReportData;
  const request = useRequest('ChecklistState', field, () => fetch(asked), Object.values(asked));

  // Either list may be missing. Without completionList, both the completion card and its graph are
  // left out. The compliance card and graph depend on the type instead and show 0 or no bars.
  const { completionList, complianceList } = request.data;
  // The lists start with the latest day, so the age in days is the index: with 10 March as the
  // last day and 8 March as weekDate it is 2, the third entry. Both sides are cut to the start of
  // the day, because 09:00 minus 18:00 of the day before is only 15 hours and would count as 0
  // days.
  const chosen = last.diff(dayjs(weekDate).startOf('day'), 'day');
  const day = dayjs(weekDate).format('DD MMM YYYY');
  // Undefined if weekDate lies outside the days in the list. The rate is then 0.
  const filled = completionList?.[chosen];
  const rate = numberOf(filled?.completionRate);
  // Disables the button. It needs an entry for the day, so the button stays enabled without one. A
  // rate below 1, such as 0.5, counts as nothing filled.
  const isNothingFilled = filled !== undefined && rate < 1;
  // A missing geoFencingStatus counts as outside. The note is left out for all stores, where no
  // single location applies, and for a rate of 0, where nothing was filled.
  const isFilledOutside = !isAllStores && rate > 0 && !filled?.geoFencingStatus;

  const showDetails = () => {
    const report = { isFromReport: true, storeId: store, headerName: checklistName, checklistType };
    // Has to be checked before the type: for all stores there is no single store whose answers
    // could be shown, so audits go to the list of stores, too.
    if (isAllStores) navigate(NAVIGATION.VIEWDETAILREPORT, { checklistName, checklistType });
    else if (isAudit(checklistType)) navigate(NAVIGATION.AUDITSECTIONRESPONSE, report);
    else navigate(NAVIGATION.SECTIONBASEDFORM, { ...report, isFromCompliance });
  };

  return (
    <ScreenContainerHOC flexValue={0.15}>
      <ReportHead title={checklistName} locationCode={store} />
      <Answer request={request}>
        {() => (
          <ScrollView style={styles.list} contentContainerStyle={styles.content}>
            {isFilledOutside ? (
              <View style={styles.note}>
                <CText look="body" textMessage={getText('filledOutSideStore')} />
              </View>
            ) : null}
            {completionList ? (
              <CardView title={getText('completion_trend')} lines={[day]} percent={rate} />
            ) : null}
            {isAudit(checklistType) ? (
              <CardView
                title={getText('compliance_trend')}
                lines={[day]}
                percent={numberOf(complianceList?.[chosen]?.complianceScore)}
              />
            ) : null}
            <CompletionGraph data={request.data} last={last} />
            {isAudit(checklistType) ? <ComplianceGraph data={request.data} last={last} /> : null}
          </ScrollView>
        )}
      </Answer>
      <View style={styles.foot}>
        <CButton
          testID="gotoDetailPage"
          buttonText={getText(isAllStores ? 'view_all_stores' : 'view_detail_analysis')}
          isDisable={isNothingFilled}
          onButtonClick={showDetails}
        />
      </View>
    </ScreenContainerHOC>
  );
};

/** The trend of a checklist in the current store or all stores. */
export const TrendChart = () => {
  // Only the name and type are taken from the row. The store is the visited one, or else the
  // current one, even if the row has a storeId.
  const { item, visitedStore } = useParams('TrendChart');
  const store = useAppState(getStoreID);
  return (
    <Trend
      checklistName={item?.checklistName ?? ''}
      checklistType={item?.checklistType}
      store={visitedStore ?? store ?? ''}
    />
  );
};

/** The trend in one of a manager's stores. */
export const DMTrendChart = () => {
  // Here the store comes from the tapped row. `rest` holds the other parameters, such as
  // checklistType and isFromCompliance, and is spread last, so a parameter with the name of
  // another prop would replace that prop.
  const { item, checklistName = '', ...rest } = useParams('DMTrendChart');
  return (
    <Trend isOfListedStore checklistName={checklistName} store={item?.storeId ?? ''} {...rest} />
  );
};

const styles = StyleSheet.create({
  list: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { paddingHorizontal: 16, paddingBottom: 20 },
  note: {
    alignItems: 'center',
    marginTop: 14,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.whiteFive,
  },
  foot: { paddingVertical: 10, paddingHorizontal: 16 },
});
