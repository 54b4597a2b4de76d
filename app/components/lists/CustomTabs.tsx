import { StyleSheet, View } from 'react-native';
import { TabItem, type TabStyles } from './TabItem';

interface Props extends TabStyles {
  /** Must be unique. */
  tabs: readonly string[];
  selectedTab?: string;
  handleTabPress: (title: string) => void;
  disableTabs?: boolean;
}

export const CustomTabs = ({ tabs, selectedTab, handleTabPress, disableTabs, ...tab }: Props) => (
  <View role="tablist" style={styles.row}>
    {tabs.map((title) => (
      <TabItem
        key={title}
        title={title}
        selected={title === selectedTab}
        disabled={disableTabs}
        onPress={() => handleTabPress(title)}
        {...tab}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', width: '100%' },
});
