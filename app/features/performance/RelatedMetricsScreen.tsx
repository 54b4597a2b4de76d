import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackTitle } from '@/components/headers/BackTitle';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { asList } from '@/core/utils/asList';
import { MetricSections } from './MetricSections';

/** The details of a section. */
export const RelatedMetricsScreen = () => {
  const { title = '', metricsData } = useParams('RelatedMetricsScreen');
  const { top } = useSafeAreaInsets();
  // Without a further level.
  const sections = asList(metricsData).map(({ relatedMatrics: _, ...section }) => section);
  return (
    <View testID="renderSectionMetrics" style={[styles.screen, { paddingTop: top }]}>
      <BackTitle testID="goBack" title={title} look="title" style={styles.title} />
      <ScrollView testID="renderMetrics" contentContainerStyle={styles.content}>
        {sections.length > 0 ? (
          <MetricSections sections={sections} gridID="showSecData" />
        ) : (
          <NoDataAvailable message={getText('dataNotFound')} />
        )}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  title: { minHeight: 52, paddingHorizontal: 16 },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 30 },
});
