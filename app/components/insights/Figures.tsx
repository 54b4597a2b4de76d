import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';

export interface Figure {
  icon: Picture;
  value?: string | number;
  /** The total that the figure is a part of, such as " of 12". */
  total?: string;
  label: string;
}

interface Props {
  figures: Figure[];
  isLoading?: boolean;
}

/** A row of figures. */
export const Figures = ({ figures, isLoading = false }: Props) => (
  <View style={styles.figures}>
    {figures.map(({ icon, value, total, label }) => (
      <Card key={label} style={styles.figure}>
        {isLoading ? (
          <ActivityIndicator color={colors.themeColor} style={styles.texts} />
        ) : (
          <>
            <Image source={icon} resizeMode="contain" style={styles.icon} />
            <View style={styles.texts}>
              <View style={styles.value}>
                <CText look="subtitle" textMessage={value} />
                {total ? <CText look="hint" textMessage={total} /> : null}
              </View>
              <CText look="hint" textMessage={label} />
            </View>
          </>
        )}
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
    // Keeps the height while the figures load.
    minHeight: fontScaling(64),
    borderWidth: 1,
    borderColor: colors.dividerColor,
  },
  icon: { width: fontScaling(36), height: fontScaling(36) },
  texts: { flex: 1, gap: 2 },
  value: { flexDirection: 'row', alignItems: 'baseline' },
});
