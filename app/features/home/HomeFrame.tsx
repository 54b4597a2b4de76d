/*
 * Lays out the home: a header, a scrolling column of widgets, the bottom bar and, after a refusal,
 * an overlay on top. The caller supplies the header and the function that picks widget names from
 * the state; the components are looked up among those the features declare. Pulling down changes
 * the refresh values that are passed to the widgets. While the home is loading, the loader
 * replaces everything else.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Guard } from '@/components/Guard';
import { pullToReload } from '@/components/lists/pullToReload';
import { findDeclared, getFeatures } from '@/core/feature';
import type { HomeWidgetName, HomeWidgetProps } from '@/core/homeParts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { Coverable } from '@/platform/Coverable';
import type { HomeState } from '@/state/employee';
import { useAppState } from '@/state/hooks';
import { AccessErrorOverlay } from './AccessErrorOverlay';
import { BottomTabsHome } from './BottomTabsHome';
import { HomeLoader } from './HomeLoader';
import { ColumnPart, useJumpShield } from './jumps';
import { StoreLookUps, usePullToRefresh } from './lookUps';

type GetColumn = (home: HomeState) => HomeWidgetName[];

const Widgets = ({ getColumn, ...props }: HomeWidgetProps & { getColumn: GetColumn }) => {
  // Joined to a string, so that it redraws only if the widgets change.
  const column = useAppState((state) => getColumn(state.homeState).join(' '));
  // One shield serves the whole column: any part can raise it through `onJump`, and it is drawn
  // after the widgets.
  const [shield, raiseShield] = useJumpShield();
  // Widget names must not contain spaces, as the string is split at them. A name that no feature
  // declares is skipped.
  const widgets = column.split(' ').map((name) => {
    const Widget = findDeclared('homeWidgets', name as HomeWidgetName);
    return Widget ? (
      <ColumnPart key={name} onJump={raiseShield}>
        <Guard {...props}>
          <Widget {...props} />
        </Guard>
      </ColumnPart>
    ) : null;
  });
  return (
    <>
      {widgets}
      {shield}
    </>
  );
};

/**
 * Features without home work add nothing. The components are keyed by index, so their order has to
 * stay the same between renders; otherwise they would be mounted anew and lose their state.
 */
const getHomeWork = () => getFeatures().flatMap(({ homeWork }) => homeWork ?? []);

interface Props {
  header: ReactNode;
  /** Returns the widgets from top to bottom. */
  getColumn: GetColumn;
  /** Shown above the widgets. */
  children?: ReactNode;
}

/** The parts that the current and the old home share. */
export const HomeFrame = ({ header, getColumn, children }: Props) => {
  const isLoading = useAppState((state) => state.homeState.homeScreenLoader);
  // Turns an empty error into null, so that one check serves both the cover and the overlay.
  const refusal = useAppState(({ homeState }) =>
    isEmpty(homeState.errorData) ? null : homeState.errorData,
  );
  const { refreshes, refresh, isRefreshing } = usePullToRefresh();

  // Must stay below the hooks, which have to run on every render. Look-ups and home work are
  // mounted only after loading, and are unmounted if the loader comes back.
  if (isLoading) return <HomeLoader />;
  return (
    <View style={styles.screen}>
      <StoreLookUps />
      {getHomeWork().map((Work, index) => (
        <Work key={index} />
      ))}
      <Coverable isCovered={refusal !== null}>
        {header}
        <View style={styles.body}>
          <ScrollView
            contentContainerStyle={styles.column}
            showsVerticalScrollIndicator={false}
            refreshControl={pullToReload(refresh, isRefreshing)}
            // Browsers do this by themselves: late answers above don't move what people look at.
            maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
          >
            <Widgets getColumn={getColumn} refreshes={refreshes} refresh={refresh} />
          </ScrollView>
          {children}
        </View>
        <BottomTabsHome />
      </Coverable>
      {refusal ? <AccessErrorOverlay errorInfo={refusal} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.homeNewBackgroud },
  body: { flex: 1 },
  // Leaves space for the create button below the last widget.
  column: { flexGrow: 1, paddingTop: 16, paddingBottom: 84 },
});
