/*
 * Draws a table of rated rows with a name, a number of orders and a coloured rating in each. The
 * rows come from `tableData` of the request and pass through `RatingsCard`, which withholds them
 * after an error and calls the function below with the rows to draw. The caller supplies the
 * heading and the text of the first column.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FittedText } from '@/components/FittedText';
import { getText } from '@/core/texts';
import { colors, getColorForValue, readable } from '@/core/theme';
import { asList } from '@/core/utils/asList';
import type { Requested } from '@/state/useRequest';
import { RatingsCard } from './RatingsCard';
import type { RatedRow, RatedTable as Table } from './records';

interface Props {
  request: Requested<Table>;
  /** The heading of the names. */
  heading: string;
  /**
   * May return undefined for a row without a name; the row is still drawn.
   */
  getName: (row: RatedRow) => string | undefined;
}

/** The worst ratings, in the server's order. */
export const RatedTable = ({ request, heading, getName }: Props) => (
  <RatingsCard request={request} data={asList(request.data.tableData)}>
    {(rows) => (
      <View role="table">
        <View role="row" style={styles.row}>
          {[heading, getText('numberOfOrders'), getText('rating')].map((name, index) => (
            <View key={name} role="columnheader" style={COLUMNS[index]}>
              <CText look="caption" textMessage={name} />
            </View>
          ))}
        </View>
        {rows.map((row, index) => (
          <View key={index} role="row" style={[styles.row, index > 0 && styles.divided]}>
            <View role="cell" style={styles.name}>
              <CText look="body" textMessage={getName(row)} numberOfLines={1} />
            </View>
            <View role="cell" style={styles.orders}>
              <CText look="body" textMessage={row.orders} />
            </View>
            <View role="cell" style={styles.stars}>
              <FittedText
                look="strong"
                color={readable(getColorForValue(row.rating))}
                textMessage={row.rating}
              />
            </View>
          </View>
        ))}
      </View>
    )}
  </RatingsCard>
);

/**
 * The flex values add up to 100, so they read as percentages of the width that the gaps leave.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40 },
  divided: { borderTopWidth: 1, borderColor: colors.dividerColor },
  name: { flex: 55 },
  orders: { flex: 25, alignItems: 'flex-end' },
  stars: { flex: 20, alignItems: 'flex-end' },
});

/**
 * In the order of the headings, which look up their style by index. It must stay below `styles`,
 * which is read as soon as the module loads.
 */
const COLUMNS = [styles.name, styles.orders, styles.stars];
