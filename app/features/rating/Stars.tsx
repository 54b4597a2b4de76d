import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';

interface Props {
  rating: number;
  onChange: (rating: number) => void;
}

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
          <Ionicons
            testID={`radioIconTestId_${star}`}
            name={star < rating ? 'star-sharp' : 'star-outline'}
            size={30}
            color={colors.themeColor}
          />
        </Touchable>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginVertical: 8 },
  star: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
