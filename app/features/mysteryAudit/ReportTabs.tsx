import { ScrollView, StyleSheet } from 'react-native';
import { TabItem } from '@/components/lists/TabItem';
import { metrics } from '@/core/theme';
import type { ReportTab } from './state';

interface Props {
  tabs: readonly ReportTab[];
  selected: string | null;
  disabled: boolean;
  onSelect: (reportType: string) => void;
}

/** The kinds of reports as tabs. */
export const ReportTabs = ({ tabs, selected, disabled, onSelect }: Props) => (
  <ScrollView
    horizontal
    role="tablist"
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.tabs}
  >
    {tabs.map(({ reportType, reportName }, index) => (
      <TabItem
        key={reportType ?? index}
        title={reportName ?? reportType ?? ''}
        selected={reportType === selected}
        disabled={disabled}
        onPress={() => reportType && onSelect(reportType)}
        customTabStyle={styles.tab}
        customTabTextStyle={disabled && styles.disabled}
      />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  tabs: { gap: 10, paddingVertical: 8, paddingHorizontal: 16 },
  tab: { width: metrics.window.width * 0.3 },
  disabled: { opacity: 0.5 },
});
