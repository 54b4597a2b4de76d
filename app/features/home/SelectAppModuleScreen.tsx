import { StyleSheet, View } from 'react-native';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import type { ModuleTile } from '@/core/constants/shared';
import { colors } from '@/core/theme';
import { hp } from '@/core/utils';
import { getModuleTiles, useLeaveThrough } from './doors';
import { HomeTab } from './HomeTab';

const PER_ROW = 5;

/**
 * The bottom row repeats the home's tabs. The other tiles fill the rows above it from the bottom
 * up.
 */
const getRows = (): ModuleTile[][] => {
  const tiles = getModuleTiles();
  const modules = tiles.filter(({ id }) => id >= PER_ROW);
  const rows = [tiles.filter(({ id }) => id < PER_ROW)];
  for (let first = 0; first < modules.length; first += PER_ROW) {
    rows.unshift(modules.slice(first, first + PER_ROW));
  }
  return rows;
};

export const SelectAppModuleScreen = () => {
  const leaveThrough = useLeaveThrough();
  const rows = getRows();
  return (
    <ScrollScreenContainerHOC hideVerticalScrollBar>
      <View style={styles.grid}>
        {rows.map((row) => (
          <View key={row[0].id} style={[styles.row, row === rows.at(-1) && styles.lowestRow]}>
            {row.map(({ id, name, icon, redirection }) => (
              <HomeTab
                isFitted={row === rows.at(-1)}
                key={id}
                testID={`listItem-${id}`}
                label={name}
                icon={icon}
                isMarked={redirection === 'More'}
                onPress={() => leaveThrough(redirection)}
              />
            ))}
          </View>
        ))}
      </View>
    </ScrollScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  grid: { paddingTop: hp('4%') },
  // The labels at both ends are wider than their tabs.
  row: { flexDirection: 'row', marginBottom: hp('2%'), paddingHorizontal: 8 },
  // Cancels the sheet's margin, so that the row covers the bottom bar exactly.
  lowestRow: {
    justifyContent: 'space-around',
    marginBottom: -10,
    paddingHorizontal: 0,
    borderTopWidth: 1,
    borderColor: colors.borderLightGrey,
  },
});
