import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Amount } from '@/components/dashboards/Amount';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { GroupTabs } from '@/components/dashboards/GroupTabs';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { asList } from '@/core/utils/asList';
import type { CategorySummary, CategoryTotal, CategoryCell as Cell } from './records';
import { writeVariance } from './variance';

const CategoryCell = ({ item: { category, storeIds, value } }: { item: Cell }) => (
  <View testID="categoryCell" style={styles.cell}>
    {category ? <CText look="caption" textMessage={`${getText('category')} ${category}`} /> : null}
    <CText look="subtitle" textMessage={storeIds ? asList(storeIds).length : value} />
  </View>
);

interface CategoriesProps {
  title: string;
  total?: CategoryTotal | null;
}

/** A total with the share of each store category. */
export const Categories = ({ title, total }: CategoriesProps) => (
  <View testID="summary_Cell">
    <CardTitle
      title={title}
      aside={
        <Amount
          name={getText('totalCap')}
          value={total?.totalVal ?? '-'}
          variation={writeVariance(total?.varianceVal)}
          color={colors.success}
        />
      }
    />
    <View testID="render_DATA" style={styles.cells}>
      {asList(total?.data).map((cell, index) => (
        <CategoryCell key={index} item={cell} />
      ))}
    </View>
  </View>
);

/** The number of stores and their sales. */
export const SummaryCell = ({ data }: { data: CategorySummary }) => {
  const periods = asList(data.salesFilter);
  const [selected, setSelected] = useState(0);
  const sales = asList(periods[selected]?.categories)[0];
  return (
    <Card style={styles.card}>
      <Categories title={getText('stores')} total={data.storeSummary} />
      {periods.length > 0 ? (
        <GroupTabs
          names={periods.map(({ title }) => title)}
          selected={selected}
          onSelect={setSelected}
        />
      ) : null}
      {asList(sales?.data).length > 0 ? (
        <Categories title={getText('SalesCap')} total={sales} />
      ) : null}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  cells: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: {
    flexGrow: 1,
    flexBasis: '30%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    minHeight: 56,
    padding: 8,
    borderRadius: 8,
    backgroundColor: colors.offGray,
  },
});
