import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { FloatingButton } from '@/components/buttons/FloatingButton';
import { Guard } from '@/components/Guard';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { findDeclared, getFeatures } from '@/core/feature';
import type { HomeWidgetName, HomeWidgetProps } from '@/core/home';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { Coverable } from '@/platform/Coverable';
import { RefreshControl } from '@/platform/RefreshControl';
import { useAppState } from '@/state/hooks';
import { AccessErrorOverlay } from './AccessErrorOverlay';
import { BottomTabsHome } from './BottomTabsHome';
import { getHomeColumn } from './column';
import { getCreateTiles } from './doors';
import { useAutoResume, useEmployee, useRedirection, useStoreLookUps } from './homeWork';
import { NewHomePageHeader } from './NewHomePageHeader';

const Widgets = (props: HomeWidgetProps) => {
  // As a text, which is the same until another widget is due.
  const column = useAppState((state) => getHomeColumn(state.homeState).join(' '));
  return column.split(' ').map((name) => {
    const Widget = findDeclared('homeWidgets', name as HomeWidgetName);
    return Widget ? (
      <Guard key={name} {...props}>
        <Widget {...props} />
      </Guard>
    ) : null;
  });
};

const getHomeWork = () => getFeatures().flatMap(({ homeWork }) => homeWork ?? []);

const hasCreateButton = () =>
  getCreateTiles().length > 0 && !(getCurrentBrand(BRANDS.SRI_LANKA) && isUserGdmOrStoreManager());

/** Where everybody lands, and where most ways through the app end. */
export const Home2 = () => {
  const isLoading = useAppState((state) => state.homeState.homeScreenLoader);
  const refusal = useAppState(({ homeState }) =>
    isEmpty(homeState.errorData) ? null : homeState.errorData,
  );
  const { refreshes, refresh, isRefreshing } = useStoreLookUps();
  useEmployee();
  useAutoResume();
  useRedirection();

  if (isLoading) {
    return (
      <View style={[styles.screen, styles.waiting]} testID="homeLoader">
        <ActivityIndicator size="large" color={colors.themeColor} />
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      {getHomeWork().map((Work, index) => (
        <Work key={index} />
      ))}
      <Coverable isCovered={refusal !== null}>
        <NewHomePageHeader />
        <View style={styles.body}>
          <ScrollView
            contentContainerStyle={styles.column}
            showsVerticalScrollIndicator={false}
            refreshControl={
              <RefreshControl
                refreshing={isRefreshing}
                onRefresh={refresh}
                tintColor={colors.themeColor}
              />
            }
          >
            <Widgets refreshes={refreshes} refresh={refresh} />
          </ScrollView>
          {hasCreateButton() ? (
            <FloatingButton
              style={styles.create}
              onPress={() => navigate(NAVIGATION.CREATEACTIONSBUTTON)}
            />
          ) : null}
        </View>
        <BottomTabsHome />
      </Coverable>
      {refusal ? <AccessErrorOverlay errorInfo={refusal} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.homeNewBackgroud },
  waiting: { alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1 },
  // The last widget can be scrolled out from under the create button.
  column: { flexGrow: 1, gap: 16, paddingTop: 16, paddingBottom: 100 },
  create: { bottom: 20, right: 20 },
});
