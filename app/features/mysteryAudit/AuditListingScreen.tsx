import { FlatList, StyleSheet } from 'react-native';
import { Nothing } from '@/components/lists/Answer';
import { pullToReload } from '@/components/lists/pullToReload';
import type { AppState } from '@/core/store';
import { getText } from '@/core/texts';
import type { Requested } from '@/state/useRequest';
import { AuditListItem } from './AuditListItem';
import type { Report } from './state';

interface Props {
  request: Requested<AppState['mysteryAuditState']['auditListDetails']>;
}

const renderItem = ({ item }: { item: Report }) => <AuditListItem report={item} />;

export const AuditListingScreen = ({ request }: Props) => (
  <FlatList
    data={request.isLoading ? [] : request.data?.reportsDetailList}
    keyExtractor={(_, position) => String(position)}
    renderItem={renderItem}
    refreshControl={pullToReload(request.reload)}
    ListEmptyComponent={
      <Nothing
        request={request}
        emptyText={getText('auditlistEmpty')}
        errorText={getText('auditlistEmpty')}
      />
    }
    showsVerticalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.content}
  />
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, gap: 12, paddingTop: 8, paddingHorizontal: 16, paddingBottom: 30 },
});
