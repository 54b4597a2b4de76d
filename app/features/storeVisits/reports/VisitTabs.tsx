import { CustomTabs } from '@/components/lists/CustomTabs';

interface Props {
  /** Titles, each another; they may change with what they count. */
  tabs: string[];
  selectedTab: number;
  handleTabPress: (tab: number) => void;
}

/** Tabs that go by their place. */
export const VisitTabs = ({ tabs, selectedTab, handleTabPress }: Props) => (
  <CustomTabs
    tabs={tabs}
    selectedTab={tabs[selectedTab]}
    handleTabPress={(title) => handleTabPress(tabs.indexOf(title))}
    customTabStyle={{ minHeight: 44, marginBottom: 0 }}
  />
);
