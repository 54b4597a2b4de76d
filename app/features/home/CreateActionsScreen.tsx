/*
 * Shows a grid of tiles, two in a row, that lead to places where something new can be created. The
 * tiles come from `useCreateTiles`, which the home also uses to decide whether its create button
 * is shown. A press hands the tile's target to `leaveThrough`.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { hp } from '@/core/utils';
import { useCreateTiles, useLeaveThrough } from './doors';

/** The shortcuts behind the home's create button. */
export const CreateActionsScreen = () => {
  const leaveThrough = useLeaveThrough();
  const tiles = useCreateTiles();
  return (
    <ScrollScreenContainerHOC hideVerticalScrollBar>
      <CText look="title" role="heading" textMessage={getText('newReq')} style={styles.title} />
      <View style={styles.grid}>
        {tiles.map(({ id, name, icon, redirection }) => (
          <Touchable
            key={id}
            testID={`listItem-${id}`}
            style={styles.tile}
            onPress={() => leaveThrough(redirection)}
          >
            <Image source={icon} resizeMode="contain" style={styles.icon} />
            <CText look="strong" textMessage={name} style={styles.name} />
          </Touchable>
        ))}
      </View>
    </ScrollScreenContainerHOC>
  );
};

/**
 * Two tiles take 95% of the grid's inner width and `space-between` turns the rest into the gap.
 * With five tiles, the first two are at the bottom and the fifth is alone at the top left. A tile
 * is at least 92 high: if 13% comes to 78, 92 is used.
 */
const styles = StyleSheet.create({
  title: {
    padding: 20,
  },
  // Fills from the bottom: the first tiles are closest to the thumb.
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap-reverse',
    justifyContent: 'space-between',
    rowGap: 12,
    paddingHorizontal: '4%',
  },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '47.5%',
    minHeight: Math.max(hp('13%'), 92),
    padding: 8,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.lightBorderColor,
    backgroundColor: colors.whiteColor,
  },
  icon: { width: 40, height: 40 },
  name: {
    marginTop: 8,
    textAlign: 'center',
  },
});
