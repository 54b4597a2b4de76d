import { CustomTabs } from '@/components/lists/CustomTabs';

interface Props {
  /** Must be unique. They may contain counts that change. */
  tabs: string[];
  selectedTab: number;
  handleTabPress: (tab: number) => void;
}

/** Tabs that are selected by index. */
export const VisitTabs = ({ tabs, selectedTab, handleTabPress }: Props) => (
  <CustomTabs
    tabs={tabs}
    selectedTab={tabs[selectedTab]}
    handleTabPress={(title) => handleTabPress(tabs.indexOf(title))}
    customTabStyle={{ minHeight: 44, marginBottom: 0 }}
  />
);
