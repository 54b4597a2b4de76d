import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { Sheet } from '@/components/sheets/Sheet';
import { navigateBack } from '@/core/navigation';
import { colors } from '@/core/theme';
import { LabelledValue } from './LabelledValue';

interface Props {
  title: string;
  /** How the request stands, at the right of the title. */
  badge?: ReactNode;
  /** The height left above the sheet, in sheets. */
  flexValue?: number;
  children: ReactNode;
}

/** A sheet about one request: its facts, and what can be done about it. */
export const RequestSheet = ({ title, badge, flexValue = 0.3, children }: Props) => (
  <Sheet flexValue={flexValue} onClose={navigateBack}>
    <View style={styles.sheet}>
      <View style={styles.header}>
        <OloRequestHeader leftTitle={title} />
        {badge}
      </View>
      {children}
    </View>
  </Sheet>
);

type Fact = ComponentProps<typeof LabelledValue>;

/** All that is known of a request: a fact in each row, or two side by side. */
export const Facts = ({ rows }: { rows: Fact[][] }) => (
  <ScrollView
    style={styles.card}
    contentContainerStyle={styles.facts}
    showsVerticalScrollIndicator={false}
  >
    {rows.map((row) => (
      <View key={row[0].label} style={styles.row}>
        {row.map((fact) => (
          <LabelledValue key={fact.label} {...fact} style={styles.fact} />
        ))}
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  sheet: {
    flexGrow: 1,
    flexShrink: 1,
    gap: 12,
    paddingTop: 10,
    paddingHorizontal: 20,
    paddingBottom: 20,
    backgroundColor: colors.lightWhite,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  card: {
    // The sheet keeps its height, however much there is to tell.
    flexGrow: 1,
    flexBasis: 0,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.dividerColor,
    backgroundColor: colors.white,
  },
  facts: { gap: 18, padding: 16 },
  row: { flexDirection: 'row', gap: 12 },
  fact: { flex: 1 },
});
