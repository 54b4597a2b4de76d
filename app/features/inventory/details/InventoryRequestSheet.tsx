/*
 * Lays out one request: a header, a scrolling part with the store and item details, and a foot for
 * buttons. The caller loads the request and passes the whole result of `useStoredRequest`, which
 * `Answer` draws from and which gives the store card its tab. The foot is a function of the
 * request, so buttons are drawn only for one that was found.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Answer } from '@/components/lists/Answer';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { InventorySheetHeader } from '../InventorySheetHeader';
import type { StoredRequest } from '../records';
import { RequestStoreInfoCard } from './RequestStoreInfoCard';
import type { useStoredRequest } from './useStoredRequest';
import { ViewMoreDetailCard } from './ViewMoreDetailCard';

interface Props {
  title: string;
  /**
   * Derived from the hook, so a change to its result is checked here too. The hook itself is
   * imported only as a type.
   */
  found: ReturnType<typeof useStoredRequest>;
  /** The item that is open at first. */
  productId?: string;
  /** Makes Close go back instead of home. */
  closesToLast?: boolean;
  /** The buttons for the request. */
  children: (request: StoredRequest) => ReactNode;
}

/** All details of a request. */
export const InventoryRequestSheet = ({
  title,
  found,
  productId,
  closesToLast,
  children,
}: Props) => (
  <ScreenContainerHOC
    flexValue={0.15}
    isControlledNavigation={closesToLast}
    onClosePress={navigateBack}
  >
    <InventorySheetHeader title={title} subtitle="" />
    <Answer request={found} emptyText={getText('noInvDetailsFound')}>
      {(request) => (
        <>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
            <RequestStoreInfoCard request={request} tab={found.tab} />
            <ViewMoreDetailCard request={request} productId={productId} />
          </ScrollView>
          <View style={styles.foot}>{children(request)}</View>
        </>
      )}
    </Answer>
  </ScreenContainerHOC>
);

/**
 * `foot` has no flex, so it keeps its own height while `scroll` takes the rest.
 */
const styles = StyleSheet.create({
  // Keeps the height of the sheet when sections open.
  scroll: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { gap: 12, padding: 16 },
  foot: { paddingHorizontal: 16, paddingVertical: 12 },
});
