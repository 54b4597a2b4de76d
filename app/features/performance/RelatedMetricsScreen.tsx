import { ScrollView, StyleSheet } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { Screen } from '@/components/Screen';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { asList } from '@/core/utils/asList';
import { MetricSections } from './MetricSections';

/** The details of a section. */
export const RelatedMetricsScreen = () => {
  const { title = '', metricsData } = useParams('RelatedMetricsScreen');
  // Without a further level.
  const sections = asList(metricsData).map(({ relatedMatrics: _, ...section }) => section);
  return (
    <Screen testID="renderSectionMetrics">
      <BackTitle testID="goBack" title={title} look="title" style={styles.title} />
      <ScrollView testID="renderMetrics" contentContainerStyle={styles.content}>
        {sections.length > 0 ? (
          <MetricSections sections={sections} gridID="showSecData" />
        ) : (
          <NoDataAvailable message={getText('dataNotFound')} />
        )}
      </ScrollView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  title: { minHeight: 52, paddingHorizontal: 16 },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 30 },
});
