import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Amount } from '@/components/dashboards/Amount';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard, type Shown } from '@/components/dashboards/FiguresCard';
import type { KpiTile } from '@/components/dashboards/records';
import { SideRow } from '@/components/dashboards/SideRow';
import { box } from '@/components/dashboards/styles';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { colors, Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';

interface Props extends Shown<KpiTile[]> {
  title?: string | null;
  /** Shown to the right of the title. */
  aside?: ReactNode;
  /** Shown if there are no tiles. Without it, a card that has a title shows only that. */
  emptyText?: string;
  errorText?: string;
  loaderID?: string;
  /** One row that scrolls sideways, instead of two tiles to a row. */
  isRow?: boolean;
  /** Adds a stripe in the colour of the change. */
  isStriped?: boolean;
  /** A tap on a tile opens its parts. */
  opensParts?: boolean;
}

/** A card with a tile for each figure. */
export const KpiTiles = ({ title, aside, isRow, isStriped, opensParts, ...shown }: Props) => (
  <FiguresCard
    {...shown}
    nothing={
      title && !shown.emptyText && isEmpty(shown.request.error) ? (
        <CardTitle title={title} />
      ) : undefined
    }
  >
    {(tiles) => {
      const drawn = tiles.map((tile, index) => {
        const { label, relatedData } = tile;
        const open =
          opensParts && relatedData?.length
            ? () => navigate(NAVIGATION.BPOPOPUP, { title: label, relatedData })
            : undefined;
        const Box = open ? Touchable : View;
        const stripe = isStriped && {
          borderLeftWidth: 3,
          borderColor: tile.salesVarianceColor ?? colors.dullWhite,
        };
        return (
          <Box
            key={index}
            testID="kpiTile"
            onPress={open}
            style={[box, isRow ? styles.inRow : styles.inGrid, stripe]}
          >
            <View style={styles.head}>
              <CText look="label" textMessage={label} numberOfLines={2} style={styles.label} />
              {open ? (
                <Image source={Images.images.salesDetails.threedots} style={styles.more} />
              ) : null}
            </View>
            <Amount
              look="title"
              value={tile.salesToday}
              variation={tile.salesVariation}
              color={tile.salesVarianceColor}
            />
          </Box>
        );
      });
      return (
        <>
          {title || aside ? <CardTitle title={title} aside={aside} /> : null}
          {isRow ? <SideRow>{drawn}</SideRow> : <View style={styles.grid}>{drawn}</View>}
        </>
      );
    }}
  </FiguresCard>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  inRow: { minWidth: 130 },
  inGrid: { flexGrow: 1, flexBasis: '45%' },
  // The same height with and without an icon.
  head: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 6,
    minHeight: 20,
    marginBottom: 2,
  },
  label: { flex: 1 },
  more: { width: 20, height: 20, resizeMode: 'contain' },
});
