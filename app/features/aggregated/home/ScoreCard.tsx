/*
 * Shows key figures as tiles, each of which opens the dashboard at a matching section. The link
 * between a tile and its section is purely positional: the index of the tile selects an entry of
 * `SECTIONS`, which is built once from the shared list of sections. A press stores that section
 * and then navigates to the same screen whichever tile was pressed.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Amount } from '@/components/dashboards/Amount';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard } from '@/components/dashboards/FiguresCard';
import { Syncing } from '@/components/dashboards/Syncing';
import { box } from '@/components/dashboards/styles';
import { Touchable } from '@/components/Touchable';
import { AggregatedDetailsScreen } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { Images } from '@/core/theme';
import { wp } from '@/core/utils';
import { roundToOnePosition } from '@/core/utils/figures';
import { selectedKPIScreen } from '@/features/sales/state';
import { useDispatch } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';
import type { ScoreCard as Scores } from '@/state/year';

/**
 * Sections are picked by position, so reordering the shared list changes what the tiles open. The
 * gap skips the third entry. If the list has no fourth or fifth entry, `DISCOUNTS` or `CONCERNS`
 * becomes `SALES`, so both names still hold a section.
 */
const [SALES, KEY_FIGURES, , DISCOUNTS = SALES, CONCERNS = SALES] =
  AggregatedDetailsScreen.salesCardsData;
/** The section that each figure opens, by its position. Further figures open the last one. */
const SECTIONS = [KEY_FIGURES, DISCOUNTS, SALES, CONCERNS];

/** Key figures that open their sections. */
export const ScoreCard = ({ request }: { request: Requested<Scores> }) => {
  const dispatch = useDispatch();
  const open = (index: number) => {
    // The tile at index 2 opens `SALES`. Index 5 is past the end of `SECTIONS`, gives undefined
    // and so opens `CONCERNS`. The section is stored before navigating because the route itself is
    // given no parameters.
    dispatch(selectedKPIScreen(SECTIONS[index] ?? CONCERNS));
    navigate(NAVIGATION.AGGREGATEDSALESDETAILS);
  };
  return (
    <FiguresCard
      request={request}
      data={request.data}
      style={styles.card}
      loader={<Syncing testID="loader-indicator" />}
    >
      {({ label, subLabel, kpisDetails }) => (
        <>
          <CardTitle title={label} note={subLabel} />
          <View testID="score-flatlist" style={styles.tiles}>
            {kpisDetails?.map(({ name, value, variance, varianceColor }, index) => (
              <Touchable key={index} onPress={() => open(index)} style={styles.tile}>
                <View style={styles.name}>
                  <CText look="label" textMessage={name} numberOfLines={1} />
                  <Image source={Images.images.arrow.rightArrowBlue} style={styles.arrow} />
                </View>
                <Amount
                  look="title"
                  value={value}
                  variation={roundToOnePosition(variance)}
                  color={varianceColor}
                />
              </Touchable>
            ))}
          </View>
        </>
      )}
    </FiguresCard>
  );
};

/**
 * Three tiles with a basis of 45% can't share a row, so there are at most two in each. Growing
 * lets a single tile in the last row take up the free width.
 */
const styles = StyleSheet.create({
  // The same size as the cards beside it.
  card: { width: wp(80), marginVertical: 4 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { ...box, flexGrow: 1, flexBasis: '45%' },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  arrow: { width: 10, height: 10, resizeMode: 'contain' },
});
