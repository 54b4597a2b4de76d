import { memo, type ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { openAllOfManager } from '../doors';
import type { ManagerPerformance } from '../records';

const HEADINGS = ['visit', 'avgTime', 'stores'] as const;

const ManagerItem = memo(({ item }: { item: ManagerPerformance }) => {
  const { name, area, visits, averageTime, storesCovered } = item;
  return (
    <Touchable
      testID="managerRow"
      onPress={() => openAllOfManager(item)}
      style={[styles.row, styles.manager]}
    >
      <View style={styles.name}>
        <CText look="strong" textMessage={name} numberOfLines={2} />
        <CText look="caption" textMessage={area} numberOfLines={1} />
      </View>
      <CText look="body" textMessage={visits} style={styles.figure} />
      <CText look="body" textMessage={averageTime} style={styles.figure} />
      <CText look="strong" textMessage={storesCovered} style={styles.figure} />
    </Touchable>
  );
});

interface Props {
  performanceList?: ManagerPerformance[];
  /** Shown above the list and scrolls with it. */
  children: ReactNode;
}

/** Managers with the numbers of their visits. A tap opens the visits. */
export const ManagersList = ({ performanceList = [], children }: Props) => (
  <FlatList
    data={performanceList}
    keyExtractor={({ id, empId }, index) => String(id ?? empId ?? index)}
    renderItem={({ item }) => <ManagerItem item={item} />}
    ListHeaderComponent={
      <View style={styles.header}>
        {children}
        <View style={[styles.row, styles.headings]}>
          <CText look="caption" textMessage={getText('manager')} style={styles.name} />
          {HEADINGS.map((heading) => (
            <CText
              key={heading}
              look="caption"
              textMessage={getText(heading)}
              style={styles.figure}
            />
          ))}
        </View>
      </View>
    }
    ListEmptyComponent={<NoDataAvailable />}
    showsVerticalScrollIndicator={false}
    contentContainerStyle={styles.list}
  />
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 20 },
  header: { gap: 12, paddingTop: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12 },
  headings: {
    minHeight: 36,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: colors.aliceBlue,
  },
  manager: {
    minHeight: 56,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderColor: colors.dividerColor,
    backgroundColor: colors.white,
  },
  name: { flex: 2, gap: 2 },
  figure: { flex: 1, textAlign: 'center' },
});
