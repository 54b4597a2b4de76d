import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';

interface CountCard {
  count: string | number;
  title: string;
  icon: Picture;
  onPress: () => void;
  testID?: string;
}

interface Props {
  cards: CountCard[];
  isDarkMode?: boolean;
}

/** Tiles with counts. A tap opens the list behind a count. */
export const CountCards = ({ cards, isDarkMode = false }: Props) => (
  <View style={styles.row}>
    {cards.map(({ count, title, icon, ...rest }) => (
      <Card key={title} {...rest} style={[styles.card, isDarkMode && styles.dark]}>
        <View style={styles.line}>
          <Image source={icon} style={styles.icon} />
          <CText look="figure" color={isDarkMode ? colors.white : undefined} textMessage={count} />
        </View>
        <CText look="hint" color={isDarkMode ? colors.white : undefined} textMessage={title} />
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  card: { flex: 1, gap: 8, padding: 14 },
  dark: { backgroundColor: colors.blackColor },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: fontScaling(28), height: fontScaling(28), resizeMode: 'contain' },
});
