/*
 * Shows a horizontal row of tiles that lead from a visit to other features' screens. The list of
 * tiles is chosen by brand when the module loads and filtered by declared screens at each render.
 * A press first marks in the store that the visit is the origin, then runs the tile's own `open`,
 * which prepares the target's state where needed and navigates.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { AggregatedDetailsScreen, SalesDetailsScreen } from '@/core/constants/shared';
import { findDeclared } from '@/core/feature';
import { NAVIGATION, navigate, type RouteName } from '@/core/navigation';
import { isUserCbhPlusUser } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { wp } from '@/core/utils';
import { resetCheckListDetail } from '@/features/checklists/state';
import { selectedKPIScreen } from '@/features/sales/state';
import { setStoreBeatScreen } from '@/state/employee';
import type { VisitedStore } from '../records';

interface Insight {
  icon: Picture;
  label: string;
  /**
   * The screen that must be declared for the tile to appear. It is only looked up; the navigation
   * itself is up to `open`.
   */
  route: RouteName;
  open: (store: VisitedStore) => void;
}

const { dailyKpiIcon, aggKpiIcon, oloIcon, checklistIcon } = Images.storeBeat;

const WEEK_ON_WEEK: Insight = {
  icon: dailyKpiIcon,
  label: getText('weekOnWeek'),
  route: NAVIGATION.SALESDETAILS,
  // The sales screen gets no parameters. The KPI to show is selected in the store, so this must
  // come before the navigation.
  open: () => {
    getStore().dispatch(selectedKPIScreen(SalesDetailsScreen.salesCardsData[0]));
    navigate(NAVIGATION.SALESDETAILS);
  },
};

/**
 * Evaluated once at load, so brand and labels are those of that moment. One brand gets the
 * week-on-week tile alone, the others get four.
 */
const INSIGHTS: Insight[] = getCurrentBrand(BRANDS.SRI_LANKA)
  ? [WEEK_ON_WEEK]
  : [
      WEEK_ON_WEEK,
      {
        icon: aggKpiIcon,
        label: getText('fyPerformance'),
        route: NAVIGATION.AGGREGATEDSALESDETAILS,
        // Works like the week-on-week tile, but with the first card of the aggregated screen.
        open: () => {
          getStore().dispatch(selectedKPIScreen(AggregatedDetailsScreen.salesCardsData[0]));
          navigate(NAVIGATION.AGGREGATEDSALESDETAILS);
        },
      },
      {
        icon: oloIcon,
        label: getText('oloInsight'),
        route: NAVIGATION.VISIT_OLO_INSIGHT,
        open: (storeData) => navigate(NAVIGATION.VISIT_OLO_INSIGHT, { storeData }),
      },
      {
        icon: checklistIcon,
        label: getText('checklistCompliance'),
        route: NAVIGATION.CHECKLIST,
        // The reset comes before the navigation, so that it can't hit what the next screen has
        // begun to load. The user's role decides between the reports and the checklist itself;
        // both get the store's id as `visitedStore`.
        open: ({ storeId: visitedStore }) => {
          getStore().dispatch(resetCheckListDetail());
          navigate(isUserCbhPlusUser() ? NAVIGATION.CHECKLISTREPORTS : NAVIGATION.CHECKLIST, {
            visitedStore,
          });
        },
      },
    ];

/** Links to other features' data about the visited store. */
export const StoreInsights = ({ storeData }: { storeData: VisitedStore }) => {
  // Features can be absent, and a tile without its screen would lead nowhere. If none is left, the
  // heading is dropped too.
  const insights = INSIGHTS.filter(({ route }) => findDeclared('screens', route));
  if (!insights.length) return null;

  const handleInsightPress = ({ open }: Insight) => {
    // The next screens show this store until people return to the home.
    getStore().dispatch(setStoreBeatScreen(getText('storeBeat')));
    // Comes after the dispatch, so the opened screen already finds the mark when it first renders.
    open(storeData);
  };

  return (
    <View style={styles.insights}>
      <CText look="subtitle" role="heading" textMessage={getText('insightHeader').trim()} />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.tiles}
      >
        {insights.map((insight) => (
          <InsightItem
            key={insight.label}
            {...insight}
            onPress={() => handleInsightPress(insight)}
          />
        ))}
      </ScrollView>
    </View>
  );
};

interface ItemProps extends Pick<Insight, 'icon' | 'label'> {
  onPress: () => void;
}

/**
 * The visible label is cut after two lines, while the `aria-label` keeps the full text.
 */
const InsightItem = ({ icon, label, onPress }: ItemProps) => (
  <Card aria-label={label} style={styles.tile} onPress={onPress}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <CText look="body" textMessage={label} numberOfLines={2} />
  </Card>
);

const styles = StyleSheet.create({
  insights: { gap: 4 },
  // Leaves space for the tiles' shadows.
  row: { marginHorizontal: -20 },
  tiles: { gap: 12, paddingVertical: 8, paddingHorizontal: 20 },
  tile: { gap: 8, width: wp('40%') },
  icon: { width: 32, height: 32 },
});
