import { colors } from '@/core/theme';
import { RefreshControl } from '@/platform/RefreshControl';

/** The `refreshControl` of a list. An element instead of a component, because lists clone it. */
export const pullToReload = (reload: () => void, isReloading = false) => (
  <RefreshControl
    testID="refresh-control"
    refreshing={isReloading}
    onRefresh={reload}
    tintColor={colors.themeColor}
  />
);
