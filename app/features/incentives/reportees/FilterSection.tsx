import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { CText } from '@/components/CText';
import { ListFilters } from '@/components/lists/ListFilters';
import { hideToast } from '@/components/messages/toast';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';
import type { Designation, QuarterId, Slab } from '../records';
import { type Locks, Stepper } from '../Stepper';
import {
  clearFilters,
  getChosenPlace,
  setIncentiveSlabsRange,
  setSelectedReporteesRole,
} from '../state';

interface RoleProps extends Locks {
  roles: readonly Designation[];
  role?: Designation;
  hierarchy: Pick<Requested<unknown>, 'isLoading' | 'error'>;
}

const RoleHierarchyNavigator = ({ roles, role, hierarchy, ...locks }: RoleProps) => {
  const { isLoading, error } = hierarchy;
  const dispatch = useDispatch();
  const position = role ? roles.indexOf(role) : 0;
  const name = `${role?.designations_name ?? getText('noData')} (${role?.employee_count ?? 0})`;
  // The list below shows the error.
  if (!isLoading && !isEmpty(error))
    return <CText look="strong" textMessage="-" style={styles.onlyRole} />;
  if (isLoading || roles.length < 2) {
    const text = role ? `${getText('showing')} ${name}` : name;
    return (
      <CText
        look="strong"
        textMessage={isLoading ? getText('loadingRoles') : text}
        style={styles.onlyRole}
      />
    );
  }
  const stepTo = (next: number) => {
    const other = roles[next];
    return other && (() => dispatch(setSelectedReporteesRole(other)));
  };
  return (
    <Stepper
      {...locks}
      names={[getText('previousDesignation'), getText('nextDesignation')]}
      left={stepTo(position - 1)}
      right={stepTo(position + 1)}
      label={name}
    />
  );
};

interface SlabProps {
  slabs: readonly Slab[];
  slab?: Slab;
  ranges: Requested<unknown>;
  isLocked: boolean;
}

const toChip = (slab: Slab) => ({ label: `${slab.name ?? '--'}%`, count: slab.count ?? 0, slab });

const SlabFilters = ({ slabs, slab, ranges, isLocked }: SlabProps) => {
  const dispatch = useDispatch();
  if (ranges.isLoading) {
    return <ActivityIndicator color={colors.themeColor} style={styles.loadingChip} />;
  }
  if (!slab || !isEmpty(ranges.error)) {
    return <CText look="hint" textMessage={getText('noSlabs')} style={styles.noSlabs} />;
  }
  return (
    <ListFilters
      filters={slabs.map(toChip)}
      selected={toChip(slab)}
      onSelect={(chip) => {
        if (!isLocked) dispatch(setIncentiveSlabsRange(chip.slab));
      }}
    />
  );
};

interface Props extends RoleProps, Omit<SlabProps, 'isLocked'> {
  selectedQuarter: QuarterId;
  isLoading: boolean;
  showRemoveFiltersNotification: () => void;
}

/** The filters of the team list. */
export const FilterSection = ({
  selectedQuarter,
  roles,
  role,
  slabs,
  slab,
  hierarchy,
  ranges,
  isLoading,
  showRemoveFiltersNotification,
}: Props) => {
  const dispatch = useDispatch();
  const { region, circle, cluster } = useAppState(getChosenPlace);
  const isFiltered = Boolean(region || circle || cluster);

  const search = () =>
    isFiltered
      ? showRemoveFiltersNotification()
      : navigate(NAVIGATION.SEARCH_REPORTEE, { selectedQuarter, selectedReporteesRole: role });

  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <View style={[styles.roles, isFiltered && styles.dim]}>
          <RoleHierarchyNavigator
            roles={roles}
            role={role}
            hierarchy={hierarchy}
            isNavigationDisabled={isLoading}
            isDisabled={isFiltered}
            showRemoveFiltersNotification={showRemoveFiltersNotification}
          />
        </View>
        <IconButton
          testID="searchReportee"
          name={getText('search')}
          icon={Images.incentives.searchBlue}
          size={20}
          tint={colors.themeColor}
          onPress={search}
          style={isFiltered && styles.dim}
        />
        <IconButton
          testID="filterReportees"
          name={getText('Filter')}
          icon={Images.incentives.filterBlue}
          size={20}
          tint={colors.themeColor}
          onPress={() => navigate(NAVIGATION.INCENTIVES_FILTER_SCREEN, { selectedQuarter })}
        >
          {isFiltered ? <View testID="filterDot" style={styles.dot} /> : null}
        </IconButton>
      </View>
      {isFiltered ? (
        <View style={styles.row}>
          <CText
            look="hint"
            testID="filterLine"
            textMessage={`${getText('Filter')}: ${cluster ?? getText('allClusters')}, ${circle ?? getText('allCircles')}, ${region ?? getText('allRegions')}`}
            style={styles.filter}
          />
          <OloHWButton
            testID="clearFilter"
            label={getText('clearFilter')}
            onPress={() => {
              hideToast();
              dispatch(clearFilters());
            }}
          />
        </View>
      ) : null}
      {roles.length ? (
        <SlabFilters slabs={slabs} slab={slab} ranges={ranges} isLocked={isLoading} />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 6, paddingTop: 8, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  roles: { flex: 1, alignItems: 'flex-start', marginLeft: -8 },
  onlyRole: { marginLeft: 8 },
  dim: { opacity: 0.5 },
  dot: {
    position: 'absolute',
    top: 10,
    right: 9,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.redColor,
  },
  filter: { flex: 1 },
  loadingChip: { alignSelf: 'flex-start', width: 80, height: 40 },
  noSlabs: { minHeight: 40, textAlignVertical: 'center' },
});
