import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Figures } from '@/components/insights/Figures';
import { PagedList } from '@/components/lists/PagedList';
import { AppConstants } from '@/core/constants';
import { useParams } from '@/core/navigation';
import { getUserType, isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { usePages, useRequest } from '@/state/useRequest';
import type { Visit } from '../records';
import { getAnalyticsInfoById, getAvailableVisitsListByStoreOrManagerId } from '../state';
import { getStoreWithAddress, showVisitDateFormat } from '../texts';
import { DashboardHeader } from './DashboardHeader';
import { getVisitInfoCM, getVisitInfoCMPlus } from './figures';
import { openReport } from './openReport';
import { useLastWeekFirst, useQuestion } from './period';
import { listStyles } from './styles';

interface RowProps {
  visit: Visit;
  /** Shows the visitors instead of the stores. */
  isOfStore: boolean;
}

const VisitRow = memo(({ visit, isOfStore }: RowProps) => {
  const { visitorRole, visitorName, endTime } = visit;
  const visitor = [visitorRole, visitorName].filter(Boolean).join('- ');
  return (
    <Card testID="visitRow" style={styles.row}>
      <View style={styles.texts}>
        <CText look="strong" textMessage={isOfStore ? visitor : getStoreWithAddress(visit)} />
        <CText look="hint" textMessage={showVisitDateFormat(endTime)} />
      </View>
      <CButton
        testID="viewReportBtn"
        buttonText={getText('viewReport')}
        onButtonClick={() => openReport(visit)}
        buttonStyle={styles.button}
      />
    </Card>
  );
});

/** The visits to a store or of a manager. */
export const VisitListData = () => {
  const { isFromStore = false, data = {} } = useParams('VisitListData');
  const isOfStaff = useAppState(isUserGdmOrStoreManager);
  const isOfGdm = useAppState(() => getUserType() === AppConstants.GDM);
  const mayAsk = useLastWeekFirst(isOfStaff);
  const { recordPeriod } = useQuestion();

  const { name = '', role = '', employeeId: empId } = data;
  const storeId = isOfStaff ? data.gdmStore : data.storeId;
  const whose = isFromStore ? storeId : empId;
  const question = isFromStore ? { storeId: storeId ?? '' } : { empId };
  const about = [isFromStore, whose, recordPeriod];
  const canAsk = mayAsk && Boolean(whose);
  const figures = useRequest(
    'storeBeatState',
    'analyticsInfoData',
    canAsk &&
      (() =>
        getAnalyticsInfoById(
          { ...question, ...(!isFromStore && { role: role ?? '' }), recordPeriod },
          isFromStore,
        )),
    about,
  );
  const visits = usePages(
    'storeBeatState',
    'visitsListByIdListing',
    canAsk &&
      ((page) =>
        getAvailableVisitsListByStoreOrManagerId({ ...question, recordPeriod }, page, isFromStore)),
    about,
  );
  const reload = () => {
    figures.reload();
    visits.reload();
  };
  const renderItem = useCallback(
    ({ item }: { item: Visit }) => <VisitRow visit={item} isOfStore={isFromStore} />,
    [isFromStore],
  );
  const { numberOfVisitsMade: visitsMade, role: title, area } = figures.data;
  const ofManager = figures.isLoading
    ? getText('loadingDetails')
    : [title, area].filter(Boolean).join('. ');
  const store = isOfGdm ? getText('storeVisit') : data.storeId;
  return (
    <View style={styles.screen}>
      <DashboardHeader
        title={(isFromStore ? store : name) ?? ''}
        lowerText={isFromStore ? data.address : ofManager}
      />
      <PagedList
        testID="visitsList"
        request={{ ...visits, reload }}
        keyExtractor={({ visitId }, index) => visitId ?? String(index)}
        renderItem={renderItem}
        onEndReachedThreshold={0.5}
        ListHeaderComponent={
          <View style={styles.header}>
            <Figures
              figures={
                isFromStore
                  ? getVisitInfoCM(figures.data)
                  : getVisitInfoCMPlus({ ...figures.data, visitsMade })
              }
              isLoading={figures.isLoading}
            />
            <CText look="subtitle" role="heading" textMessage={getText('visitsMade')} />
          </View>
        }
        contentContainerStyle={listStyles.content}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  header: { gap: 12, paddingVertical: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 10 },
  texts: { flex: 1, gap: 4 },
  button: { width: 110, height: 44, marginTop: 0 },
});
