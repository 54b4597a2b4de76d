import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { SearchBar } from '@/components/inputs/SearchBar';
import { Answer, Nothing } from '@/components/lists/Answer';
import { Touchable } from '@/components/Touchable';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { ManagerListItem } from './ManagerListItem';
import { useReportees, useSummary } from './ownRequests';
import type { Manager } from './records';
import { StoreLine } from './StoreLine';
import { SummaryCell } from './SummaryCell';
import { searchManagers } from './searchManagers';
import { useFailureSheet } from './useFailureSheet';

const renderManager = ({ item }: { item: Manager }) => <ManagerListItem item={item} />;

/** The stores by category, and the figures of their managers. */
export const AllStores = () => {
  const summary = useSummary();
  const reportees = useReportees();
  useFailureSheet(summary);
  useFailureSheet(reportees);
  const [search, setSearch] = useState('');
  const managers = reportees.isLoading ? [] : searchManagers(search, reportees.data);
  return (
    <>
      <StoreLine store={AppConstants.ALLSTORES} />
      <FlatList
        testID="managers"
        data={managers}
        keyExtractor={({ employeeCode }, index) => `${employeeCode} ${index}`}
        renderItem={renderManager}
        initialNumToRender={5}
        windowSize={7}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          <View style={styles.head}>
            <Touchable
              testID="searchStore"
              onPress={() => navigate(NAVIGATION.STOREDASHBOARDMODAL)}
              style={styles.search}
            >
              <Image source={Images.images.searchListIcon} style={styles.icon} />
              <CText look="label" textMessage={getText('searchByIdAndName')} />
            </Touchable>
            <CText look="subtitle" role="heading" textMessage={getText('overView')} />
            <Answer request={summary}>{(data) => <SummaryCell data={data} />}</Answer>
            <CardTitle
              title={getText('yourRepotees')}
              aside={
                reportees.isLoading || !isEmpty(reportees.error) ? null : (
                  <CText look="label" textMessage={`${getText('total')} ${managers.length}`} />
                )
              }
            />
            <SearchBar searchBarLabel={getText('searchByManagerName')} onSearch={setSearch} />
          </View>
        }
        ListEmptyComponent={<Nothing request={reportees} emptyText={getText('noManagerResults')} />}
      />
    </>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12, paddingBottom: 30 },
  head: { gap: 12, paddingTop: 8, paddingHorizontal: 16 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: colors.moonMist,
    backgroundColor: colors.seashellGrey,
  },
  icon: { width: 20, height: 20 },
});
