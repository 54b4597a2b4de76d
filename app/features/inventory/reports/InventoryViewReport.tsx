import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { ReportHeader } from '@/components/headers/ReportHeader';
import { TabBar } from '@/components/lists/TabBar';
import { RequestList } from '@/components/requests/RequestList';
import { useRunOut } from '@/components/requests/useRunOut';
import { goBack } from '@/components/sheets/goBack';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useFreshState } from '@/components/useFreshState';
import { feature, handleRecordUserInteractionForImageClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling, isEmpty, showCount } from '@/core/utils';
import { getDateRangeText } from '@/core/utils/dates';
import { useFields } from '@/state/hooks';
import { getEnds, getReportTabs, type ReportTab } from '../rules';
import { InventoryReportRow } from './InventoryReportRow';
import { useOneStore, useReport, useReportStore } from './useReport';

const TABS = getReportTabs();

/** `items` is undefined while the number is unknown. */
const Total = ({ items }: { items?: number }) => (
  <View testID="itemsTurnedOff" style={styles.total}>
    <Image source={Images.images.inventory.foodItems} style={styles.icon} />
    <CText
      look="value"
      color={colors.white}
      textMessage={getText('itemTurnOff')}
      style={styles.label}
    />
    <CText look="figure" color={colors.white} textMessage={showCount(items)} />
  </View>
);

/** The requests by status, for one store or all of them. */
export const InventoryViewReport = () => {
  const report = useReport();
  useRunOut(getEnds(report.data[AppConstants.REQ_APPROVED]), report);
  const isKnown = report.answeredAt !== undefined && !report.isPartial && isEmpty(report.error);
  const one = useOneStore();
  const store = useReportStore();
  const { inventoryInitialTab: initial, calendarSelectedDates: dates } = useFields(
    'InventoryReportState',
    'inventoryInitialTab',
    'calendarSelectedDates',
  );
  // A push message may select a tab while the report is open.
  const [selected, setSelected] = useFreshState(initial.value, initial);
  const tab = one ? (one.selectedTab as ReportTab) : selected;

  const chooseDays = () => {
    const date = getText('SelectDate');
    handleRecordUserInteractionForImageClick(getText('InventoryReports'), date, feature.inventory);
    navigate(NAVIGATION.INVENTORY_CALENDAR);
  };

  return (
    <ScreenContainerHOC flexValue={0.1} isControlledNavigation onClosePress={goBack}>
      <ReportHeader
        isInventory
        title={getText('InventoryReports')}
        locationCode={store ?? undefined}
        onFilter={() => navigate(NAVIGATION.INVENTROY_FILTER)}
      />
      {one ? null : (
        <TabBar
          tabs={TABS.map(({ title }) => title)}
          counts={TABS.map(({ value }) => (isKnown ? report.data[value].length : undefined))}
          selected={TABS.find(({ value }) => value === tab)?.title ?? ''}
          onSelect={(title) => setSelected(TABS.find((one) => one.title === title)?.value ?? tab)}
        />
      )}
      <RequestList
        key={tab}
        tab={tab}
        report={report}
        requests={report.data[tab]}
        getKey={({ requestId }) => String(requestId)}
        renderRequest={(request) => <InventoryReportRow request={request} tab={tab} />}
        searchLabel={getText('search')}
        matches={({ requestId }, search) => String(requestId).includes(search)}
        days={getDateRangeText(dates.startDate, dates.endDate)}
        onChooseDays={chooseDays}
      >
        {tab === AppConstants.REQ_APPROVED && !one ? (
          <Total items={isKnown ? report.data.totalTurnOffItem : undefined} />
        ) : null}
      </RequestList>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 8,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 10,
    backgroundColor: colors.darkerBlue,
  },
  icon: { width: fontScaling(28), height: fontScaling(28) },
  label: { flex: 1 },
});
