import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';

export interface Figure {
  icon: Picture;
  value?: string | number;
  label: string;
}

/** What insights say in numbers, side by side. */
export const Figures = ({ figures }: { figures: Figure[] }) => (
  <View style={styles.figures}>
    {figures.map(({ icon, value, label }) => (
      <Card key={label} style={styles.figure}>
        <Image source={icon} resizeMode="contain" style={styles.icon} />
        <View style={styles.texts}>
          <CText look="subtitle" textMessage={value} />
          <CText look="hint" textMessage={label} />
        </View>
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', gap: 12 },
  figure: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderWidth: 1,
    borderColor: colors.dividerColor,
  },
  icon: { width: fontScaling(36), height: fontScaling(36) },
  texts: { flex: 1, gap: 2 },
});
