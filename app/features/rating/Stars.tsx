/*
 * Draws five star buttons in a row that behaves as a radio group. It holds no state of its own: a
 * press reports the star's number to the parent, and the row changes only when the parent passes
 * the new rating back.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { Images } from '@/core/theme';

interface Props {
  rating: number;
  onChange: (rating: number) => void;
}

/**
 * Positions run from 0 to 4 but ratings from 1 to 5. A rating of 3 fills positions 0, 1 and 2,
 * while only position 2 counts as checked.
 */
export const Stars = ({ rating, onChange }: Props) => (
  <View testID="renderFlatData" role="radiogroup" style={styles.row}>
    {[0, 1, 2, 3, 4].map((star) => (
      <View key={star} testID={`listItemTestId_${star}`}>
        <Touchable
          testID={`radioCirclePressableTestId_${star}`}
          role="radio"
          aria-label={String(star + 1)}
          aria-checked={star + 1 === rating}
          onPress={() => onChange(star + 1)}
          style={styles.star}
        >
          <Image
            testID={`radioIconTestId_${star}`}
            source={star < rating ? Images.images.star : Images.images.starOutline}
            style={styles.icon}
          />
        </Touchable>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginVertical: 8 },
  star: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  icon: { width: 32, height: 32 },
});
