import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, fonts, Images, readable } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import { getVisitPeriod } from './period';

interface Props {
  title: string;
  /** The numbers of stores and people. */
  stores?: number | string;
  reportees?: number | string;
  /** Replaces those numbers. */
  lowerText?: string;
  isLoading?: boolean;
}

const Count = ({ of, what }: { of: number | string; what: string }) => (
  <Text style={styles.count}>{`${of} ${what}`}</Text>
);

/** A title with the period, which people can change. */
export const DashboardHeader = (props: Props) => {
  const { title, stores = '-', reportees, lowerText, isLoading = false } = props;
  const { top } = useSafeAreaInsets();
  const { name = '' } = useAppState(getVisitPeriod);
  const numbers = isLoading ? (
    getText('loadingDetails')
  ) : (
    <>
      {`${getText('forYour')} `}
      <Count of={stores} what={getText('storesSmall')} />
      {reportees === undefined ? null : (
        <>
          {' & '}
          <Count of={reportees} what={getText('reporteesSmall')} />
        </>
      )}
    </>
  );
  return (
    <View style={[styles.row, { paddingTop: top }]}>
      <BackTitle
        testID="backArrowID"
        title={title}
        look="title"
        subtitle={lowerText ?? numbers}
        subtitleLines={1}
        style={styles.title}
      />
      <Touchable
        testID="visitPeriod"
        aria-label={`${getText('selectDuration')}, ${name}`}
        disabled={isLoading}
        onPress={() => navigate(NAVIGATION.VISIT_DURATION)}
        style={styles.period}
      >
        <CText look="strong" textMessage={`${name} `} />
        <Image source={Images.storeBeat.downArrowBlack} resizeMode="contain" style={styles.arrow} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    backgroundColor: colors.white,
  },
  title: { flex: 1, minHeight: 60 },
  count: { color: readable(colors.themeColor), fontFamily: fonts.families2.bold },
  period: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  arrow: { width: fontScaling(12), height: fontScaling(12) },
});
