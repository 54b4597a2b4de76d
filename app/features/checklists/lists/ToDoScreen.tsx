import { FlatList, Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { Nothing } from '@/components/lists/Answer';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { pullToReload } from '@/components/lists/pullToReload';
import { useMovedRows } from '@/components/lists/useMovedRows';
import { useAtTime } from '@/components/useClock';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { useAppState, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getToday } from '../rules';
import { fetchChecklistAction, useStoreIds } from '../state';
import { useAfterSync } from './syncing';
import { ToDoCell } from './ToDoCell';
import { Unsent } from './Unsent';
import { useListOpening } from './useOpening';

const Offline = ({ onRefresh }: { onRefresh: () => void }) => (
  <View style={styles.offline}>
    <Image source={Images.images.offline} style={styles.picture} />
    <CText look="heading" textMessage={getText('noInternet')} />
    <CText look="message" textMessage={getText('checkInternet')} />
    <CButton
      isOfflineModeEnabled
      testID="refreshToDo"
      buttonText={getText('refresh')}
      onButtonClick={onRefresh}
      buttonStyle={styles.refresh}
    />
  </View>
);

interface Props {
  /** Replaces the current store during a visit. */
  visitedStore?: string;
}

/** Today's checklists. */
export const ToDoScreen = ({ visitedStore }: Props) => {
  const { isConnected } = useFields('connectivityReducer', 'isConnected');
  const current = useAppState(getStoreID);
  const store = visitedStore ?? current ?? '';
  const storeIds = useStoreIds(visitedStore);
  const today = useAtTime(getToday);
  const request = useRequest(
    'ChecklistState',
    'checklistData',
    () => isConnected && storeIds.length > 0 && fetchChecklistAction(today, storeIds),
    [today, ...storeIds],
    { atFocus: true, again: [isConnected] },
  );
  useAfterSync(request.refresh);

  const { press, isBusy, isOpening } = useListOpening(store);
  useMovedRows((request.data.list ?? []).map(({ id }) => String(id)));

  if (!isConnected) return <Offline onRefresh={request.reload} />;
  // Shows the old list during a refresh, but disables its buttons.
  const isComing = request.isLoading && request.answeredAt === undefined;
  const hasFailed = !request.isLoading && !isEmpty(request.error);
  return (
    <FlatList
      testID="checklist"
      data={isComing || hasFailed ? [] : (request.data.list ?? [])}
      keyExtractor={({ id }, index) => `${id}#${index}`}
      ListHeaderComponent={<Unsent store={store} />}
      renderItem={({ item }) => (
        <ToDoCell
          item={item}
          store={store}
          onPress={press}
          isOpening={isOpening(item)}
          isDisabled={request.isLoading || isBusy}
        />
      )}
      ListEmptyComponent={
        isComing || hasFailed ? (
          <Nothing
            request={{ ...request, isLoading: isComing }}
            errorText={getText('checklistEmpty')}
          />
        ) : (
          <EmptyCheckListView message={getText('checklistEmpty')} />
        )
      }
      refreshControl={pullToReload(request.reload, request.isLoading && !isComing)}
      initialNumToRender={6}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
};

const styles = StyleSheet.create({
  // Keeps the height of the sheet, whatever the list holds.
  list: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 40 },
  offline: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 20 },
  picture: { width: 80, height: 80, marginBottom: 10, resizeMode: 'contain' },
  refresh: { width: 160, marginTop: 14 },
});
