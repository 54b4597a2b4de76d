import { FlatList, Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { Touchable } from '@/components/Touchable';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import type { StopReason } from '../records';

/** The reason that the user types. */
export const OTHERS = 'Others';

interface Props {
  data: StopReason[];
  onPress: (reason: StopReason) => void;
}

export const ReasonListComponent = ({ data, onPress }: Props) => (
  <FlatList
    data={data}
    keyExtractor={({ reasonId }) => String(reasonId)}
    contentContainerStyle={styles.list}
    ListEmptyComponent={<NoDataAvailable />}
    renderItem={({ item, index }) => (
      <Touchable
        testID="reasonRow"
        onPress={() => onPress(item)}
        style={[styles.row, index > 0 && styles.divided]}
      >
        <CText textMessage={item.reason} style={styles.reason} />
        {item.subReasons?.length || item.reason === OTHERS ? (
          <Image source={Images.images.arrow.rightArrowNew} style={styles.arrow} />
        ) : null}
      </Touchable>
    )}
  />
);

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingVertical: 8 },
  divided: { borderTopWidth: 1.5, borderColor: colors.platinumGrey },
  reason: {
    flex: 1,
    color: colors.chevronColor,
    fontSize: fontScaling(16),
    fontFamily: fonts.families2.medium,
  },
  arrow: { width: 15, height: 18 },
});
