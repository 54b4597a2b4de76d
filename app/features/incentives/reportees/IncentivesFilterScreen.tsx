/*
 * Lets a manager narrow the team to a region, then a circle in it, then a cluster in that. The
 * choices are a draft in local state: each one opens the list screen, whose callback writes the
 * draft and thereby decides which lower lists are requested. The store changes only when the draft
 * is applied, and the team list reads its place filter from there.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { SelectionField } from '@/components/inputs/SelectionField';
import { Nothing } from '@/components/lists/Answer';
import { HighSheet } from '@/components/sheets/HighSheet';
import { STOREINCENTIVES } from '@/core/constants/shared';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { QuarterId } from '../records';
import {
  clearFilters,
  getAvailableCircles,
  getAvailableClusters,
  getAvailableRegions,
  getChosenPlace,
  setSelectedCircle,
  setSelectedCluster,
  setSelectedRegion,
} from '../state';

const { ALL_REGIONS, ALL_CIRCLES, ALL_CLUSTERS, ALL_PREFIX } = STOREINCENTIVES;

/** Unset levels have no filter. */
interface Place {
  /**
   * A circle is set only together with a region, and a cluster only together with a circle,
   * because each choice builds the place anew from the levels above it.
   */
  region?: string;
  circle?: string;
  cluster?: string;
}

/** The places of each level. Those of the lower ones depend on the place above. */
const usePlaces = (quarterId: QuarterId, region?: string, circle?: string) => {
  // The answers depend on the manager and the quarter, so both belong to the dependencies of each
  // level.
  const about = [getLoggedInEmpId(), quarterId];
  const regions = useRequest(
    'storeIncentivesState',
    'regionsListDetails',
    () => getAvailableRegions({ quarterId }),
    about,
  );
  // Without a region a falsy value is passed instead of a function, as there is nothing to ask for
  // yet. The region is also a dependency, so that the circles of one region aren't taken for those
  // of another.
  const circles = useRequest(
    'storeIncentivesState',
    'circlesListDetails',
    region && (() => getAvailableCircles({ quarterId, region })),
    [...about, region],
  );
  // Needs both levels above. Choosing another region drops the circle from the draft, which also
  // takes away this request.
  const clusters = useRequest(
    'storeIncentivesState',
    'clustersListDetails',
    region && circle && (() => getAvailableClusters({ quarterId, region, circle })),
    [...about, region, circle],
  );
  return [regions, circles, clusters] as const;
};

/** Filters a manager's team by region, circle and cluster. */
export const IncentivesFilterScreen = () => {
  const { selectedQuarter: quarterId = '' } = useParams('INCENTIVES_FILTER_SCREEN');
  const dispatch = useDispatch();
  const applied = useAppState(getChosenPlace);
  // The lower levels start unselected each time.
  const [{ region, circle, cluster }, setPlace] = useState<Place>({ region: applied.region });

  const requests = usePlaces(quarterId, region, circle);
  const [regions, circles, clusters] = requests;
  const isLoading = requests.some((request) => request.isLoading);
  // Finds the first failure from the region downwards. It is shown only when no level is loading
  // any more.
  const failed = requests.find(({ error }) => !isEmpty(error));

  /** The first entry stands for all and removes the filter. */
  const open = <Key extends string>(
    title: string,
    key: Key,
    entries: { [Name in Key]?: string | null }[],
    choose: (name?: string) => void,
  ) => {
    // Must be built exactly as in the list screen, which compares its entries with the same prefix
    // and title.
    const all = ALL_PREFIX + title;
    navigate(NAVIGATION.INCENTIVES_FILTER_LIST_SCREEN, {
      title,
      key,
      data: [{ [key]: all }, ...entries],
      // Turns the added entry, or one without a name, into undefined. Choosing the region "North"
      // gives the draft { region: 'North' }; choosing the entry for all regions gives { region:
      // undefined }, which disables the circle and the cluster.
      onSelect: ({ [key]: name }) => choose(name && name !== all ? name : undefined),
    });
  };

  const apply = () => {
    // Each of the three levels is dispatched, even if unset: an empty object overwrites a circle
    // or cluster that was applied earlier and may not belong to the new region.
    if (region) {
      dispatch(setSelectedRegion({ regionName: region }));
      dispatch(setSelectedCircle(circle ? { circleName: circle } : {}));
      dispatch(setSelectedCluster(cluster ? { clusterName: cluster } : {}));
    } else {
      // Without a region there is no place filter at all. This action resets more than the place:
      // the chosen designation and range of payouts go back to the first ones, too.
      dispatch(clearFilters());
    }
    navigateBack();
  };

  return (
    <HighSheet
      title="Filter by"
      flexValue={0.5}
      footer={
        <CardButtons
          buttons={[
            {
              testID: 'resetFilters',
              text: 'Reset to Default',
              isOutLined: true,
              // Empties only the draft. The applied filters stay until the other button is
              // pressed, which then takes the branch without a region.
              onPress: () => setPlace({}),
            },
            {
              testID: 'applyFilters',
              text: 'Apply Filter(s)',
              isDisable: isLoading,
              onPress: apply,
            },
          ]}
        />
      }
    >
      <View style={styles.rows}>
        <SelectionField
          testID="select-region"
          componentTitle="Select Region"
          value={region ?? ALL_REGIONS.regionName}
          action={() =>
            open('Region', 'regionName', regions.data, (name) => setPlace({ region: name }))
          }
        />
        <SelectionField
          testID="select-circle"
          componentTitle="Select Circle"
          value={region && (circle ?? ALL_CIRCLES.circleName)}
          placeholderText="Select Circle"
          disabled={!region}
          action={() =>
            open('Circle', 'circleName', circles.data, (name) => setPlace({ region, circle: name }))
          }
        />
        <SelectionField
          testID="select-cluster"
          componentTitle="Select Cluster"
          value={circle && (cluster ?? ALL_CLUSTERS.clusterName)}
          placeholderText="Select Cluster"
          disabled={!circle}
          action={() =>
            open('Cluster', 'clusterName', clusters.data, (name) =>
              setPlace({ region, circle, cluster: name }),
            )
          }
        />
        {failed && !isLoading ? <Nothing request={failed} /> : null}
        {isLoading ? (
          <View testID="loading-indicator" style={styles.loading}>
            <ActivityIndicator size="large" color={colors.themeColor} />
            <CText look="label" textMessage="Loading..." />
          </View>
        ) : null}
      </View>
    </HighSheet>
  );
};

const styles = StyleSheet.create({
  rows: { flexGrow: 1, gap: 16, paddingTop: 8 },
  // Covers the choices while they load.
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: '#FFFFFFB0',
  },
});
