import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { Images } from '@/core/theme';
import { asList } from '@/core/utils/asList';
import { MetricsDetailWidget } from './MetricsDetailWidget';
import type { MetricSection } from './records';

/** The title of a section. Opens its details. */
const SectionHeader = ({ title, relatedMatrics }: MetricSection) => {
  const related = asList(relatedMatrics);
  const name = <CText look="label" role="heading" textMessage={title} style={styles.title} />;
  if (related.length === 0) {
    return (
      <View testID="navigateSalesPage" style={styles.header}>
        {name}
      </View>
    );
  }
  const open = () =>
    navigate(NAVIGATION.RELATEDMETRICSCREEN, { metricsData: related, title: title ?? '' });
  return (
    <Touchable testID="navigateSalesPage" onPress={open} style={styles.header}>
      {name}
      <Image
        testID="rightArrow"
        source={Images.images.arrow.rightArrowIcon}
        resizeMode="contain"
        style={styles.arrow}
      />
    </Touchable>
  );
};

interface Props {
  sections: readonly MetricSection[];
  /** Shown if a section has no figures. */
  emptyText?: string;
  /** Test identifier of the figures. */
  gridID?: string;
}

/** Titled groups of figures, two to a row. */
export const MetricSections = ({ sections, emptyText, gridID = 'flatData' }: Props) => (
  <>
    {sections.map((section, index) => (
      <View key={index} testID="metricSection">
        <SectionHeader {...section} />
        {asList(section.data).length > 0 ? (
          <View testID={gridID} style={styles.grid}>
            {asList(section.data).map((metric, position) => (
              <MetricsDetailWidget key={position} item={metric} />
            ))}
          </View>
        ) : emptyText ? (
          <CText look="message" textMessage={emptyText} />
        ) : null}
      </View>
    ))}
  </>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  title: { flexShrink: 1, letterSpacing: 1 },
  arrow: { width: 14, height: 14 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
