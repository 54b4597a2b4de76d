import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { getLimits } from '../../values';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';

const { star, starOutline } = Images.images;

export const StarRating = (field: FieldProps) => {
  const { item, answer, isFromReport } = field;
  // Some servers return a list.
  const [stored] = [item.inputValue].flat();
  const rating = Number(stored) || 0;
  const { min, max } = getLimits(item);
  return (
    <QuestionFrame item={item} isMissing={isMissed(field, isEmpty(stored))}>
      <View style={styles.row}>
        <View role="radiogroup" style={styles.stars}>
          {Array.from({ length: Math.min(max, MOST) }, (_, index) => index + 1).map((count) => (
            <Touchable
              key={count}
              testID={`star${count}`}
              role="radio"
              aria-label={`${count} / ${max}`}
              aria-checked={count === rating}
              disabled={isFromReport}
              onPress={() => answer({ inputValue: count })}
              style={styles.star}
            >
              <Image source={count <= rating ? star : starOutline} style={styles.icon} />
            </Touchable>
          ))}
        </View>
        <CText look="value" textMessage={`${isEmpty(stored) ? min : rating}/${max}`} />
      </View>
    </QuestionFrame>
  );
};

/** Protects against absurd values from the server. */
const MOST = 20;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  stars: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', marginLeft: -7 },
  star: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 30, height: 30 },
});
