import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Answer } from '@/components/lists/Answer';
import { isUserCM } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useRequest } from '@/state/useRequest';
import { openTab } from '../doors';
import { RequestTiles } from '../RequestTiles';
import { fetchNewOloStoreSummaryCount } from '../state';

const Message = ({ text, children }: { text: string; children?: ReactNode }) => (
  <Card style={styles.card}>
    <CText look="strong" textMessage={text} />
    {children}
  </Card>
);

/** The numbers of stores that need attention, with links to the lists. */
export const OloHWForMultiStore = () => {
  const summary = useRequest(
    'oloRevampState',
    'fetchStoresSummaryCountResult',
    fetchNewOloStoreSummaryCount,
    [],
    { atFocus: true },
  );
  return (
    <View testID="oloHWForMultiStore" style={styles.widget}>
      <View style={styles.links}>
        {isUserCM() ? (
          <OloHWButton
            testID="liveStatusBtn"
            label={getText('viewLiveStatus')}
            onPress={() => openTab('oloLiveStatus')}
          />
        ) : null}
        <OloHWButton
          testID="summaryBtn"
          label={getText('tavirSumBtnLabel')}
          displayIcon
          onPress={() => openTab('oloSummary')}
        />
      </View>
      <Answer
        request={summary}
        loader={
          <Message text={getText('fetchingStoreSummary')}>
            <ActivityIndicator size="large" color={colors.themeColor} />
          </Message>
        }
        failure={<Message text={getText('storeSummaryFailed')} />}
      >
        {({ requests }) => <RequestTiles counts={requests} />}
      </Answer>
    </View>
  );
};

const styles = StyleSheet.create({
  widget: { paddingHorizontal: 16 },
  links: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 20,
    minHeight: 40,
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // The height of the tiles that are loading.
    minHeight: Math.max(fontScaling(86), 80),
    paddingHorizontal: 16,
  },
});
