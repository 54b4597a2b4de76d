import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { Answer } from '@/components/lists/Answer';
import { Screen } from '@/components/Screen';
import { StoreButton } from '@/components/stores/StoreButton';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { asList } from '@/core/utils/asList';
import { useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { MetricSections } from './MetricSections';
import type { Manager } from './records';
import { Categories } from './SummaryCell';
import { fetchManagerPerformance, fetchManagerSummary, saveSelectedManagerStoreId } from './state';
import { useFailureSheet } from './useFailureSheet';

const { ALLSTORES } = AppConstants;

const Summary = ({ manager }: { manager: Manager }) => {
  const request = useRequest(
    'StorePerformance',
    'managerSummary',
    () => fetchManagerSummary(manager),
    [manager.employeeCode],
  );
  useFailureSheet(request);
  return (
    <Card>
      <Answer request={request}>
        {({ storeSummary }) => <Categories title={getText('stores')} total={storeSummary} />}
      </Answer>
    </Card>
  );
};

/** The figures of a manager's stores. */
export const ManagerDetails = () => {
  const { item = {} } = useParams('ManagerDetails');
  const dispatch = useDispatch();
  const { managerSelectedStoreId } = useFields('StorePerformance', 'managerSelectedStoreId');
  // Resets the store filter, however people leave.
  useEffect(() => () => void dispatch(saveSelectedManagerStoreId(null)), [dispatch]);

  const stores = asList(item.storeIds);
  const store = managerSelectedStoreId ?? ALLSTORES;
  const isAll = store === ALLSTORES;
  const request = useRequest(
    'StorePerformance',
    'managerPerformance',
    () => fetchManagerPerformance(isAll ? stores : [store], item),
    [item.employeeCode, store],
  );
  useFailureSheet(request);
  const { storeType, items } = request.data.data ?? {};

  return (
    <Screen testID="validateHeader">
      <BackTitle testID="backBtn" title={item.name ?? ''} look="title" style={styles.title} />
      <View style={styles.line}>
        <StoreButton
          testID="title"
          store={isAll ? `${ALLSTORES} (${stores.length})` : store}
          hasIcon={false}
          onPress={() =>
            navigate(NAVIGATION.STOREMANAGERMODAL, { storeIds: stores, isFromManager: true })
          }
        />
        {isAll || request.isLoading ? null : (
          <CText look="caption" textMessage={`${getText('type')} ${storeType || '-'}`} />
        )}
      </View>
      <ScrollView testID="pressableToRefresh" contentContainerStyle={styles.content}>
        {isAll ? (
          <>
            <Summary manager={item} />
            <CText
              look="subtitle"
              role="heading"
              textMessage={`${item.name ?? ''}${getText('someonesKpis')}`}
            />
          </>
        ) : null}
        <Answer
          request={request}
          isNothing={() => asList(items).length === 0}
          emptyText={getText('noResults')}
        >
          {() => (
            <View testID="detailsView">
              <MetricSections sections={asList(items)} emptyText={getText('checklistEmpty')} />
            </View>
          )}
        </Answer>
      </ScrollView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  title: { minHeight: 52, paddingHorizontal: 16 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
  },
  content: { flexGrow: 1, gap: 16, paddingTop: 4, paddingHorizontal: 16, paddingBottom: 30 },
});
