import { StyleSheet } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Loader, Nothing } from '@/components/lists/Answer';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import { useSummary } from './ownRequests';
import { Categories } from './SummaryCell';

/** The employee's stores by category. A tap opens their figures. */
export const PerformanceDashboardWidget = () => {
  const request = useSummary(true);
  const { data, error, isLoading } = request;
  if (isLoading) {
    return (
      <Card testID="topViewWidget">
        <Loader />
      </Card>
    );
  }
  return (
    <Card testID="topViewWidget" style={styles.card}>
      <CText look="title" textMessage={getText('performanceDashboard')} numberOfLines={2} />
      {isEmpty(error) ? (
        <>
          <Categories title={getText('stores')} total={data.storeSummary} />
          {asList(data.storeSummary?.data).length > 0 ? null : (
            <CText look="message" textMessage={getText('comingSoon')} />
          )}
        </>
      ) : (
        <Nothing request={request} />
      )}
      <OloHWButton
        testID="navigateButton"
        label={getText('search_store_Report')}
        onPress={() => navigate(NAVIGATION.STOREDASHBOARDMODAL)}
        style={styles.link}
      />
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  link: { alignSelf: 'flex-end', minHeight: 44 },
});
