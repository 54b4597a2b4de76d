import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { TextWithArrow } from '@/components/buttons/TextWithArrow';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { WidgetHeader } from '@/components/headers/WidgetHeader';
import { Answer } from '@/components/lists/Answer';
import { checkArrival } from '@/components/useForm';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getNewUserType, isUserCbhPlusUser, isUserCM, seesVisits } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import { openLastWeek } from '../doors';
import { useQuestion } from '../reports/period';
import { getOpenVisit, getVisitOngoingStatusForCbhAndAbove } from '../state';
import { getStoreWithAddress } from '../texts';
import { useOwnVisit, VisitButton } from '../VisitButton';
import { findCreations } from '../visit/creations';
import { readVisit } from '../visit/visitForm';

/** The share of the employee's stores that were visited in the last month. */
const useCoveredShare = () => {
  const { empId, stores } = useQuestion();
  return useRequest(
    'storeBeatState',
    'onGoingStatusDataForCbhAndAbove',
    empId &&
      (() =>
        getVisitOngoingStatusForCbhAndAbove({
          empId,
          recordPeriod: 'LAST_MONTH',
          role: getNewUserType() ?? '',
          stores,
        })),
    [empId],
    { atFocus: true },
  );
};

/** After a restart, links the tasks and tickets that were being created for the visit. */
const useLastCreations = () => {
  const visitId = useAppState(({ storeBeatState }) => getOpenVisit(storeBeatState).visitId);
  useEffect(() => {
    if (!visitId) return;
    findCreations(readVisit()).forEach(checkArrival);
  }, [visitId]);
};

/** Leads to the employee's visit, or to those of their managers. */
const NextButton = ({ visit }: { visit: ReturnType<typeof useOwnVisit> }) => {
  if (useAppState(isUserCbhPlusUser)) {
    return (
      <CButton
        testID="viewMoreVisits"
        buttonText={getText('viewMoreWithOutArrow')}
        onButtonClick={() => navigate(NAVIGATION.VISIT_DASH_BOARD)}
        buttonStyle={styles.button}
      />
    );
  }
  if (isEmpty(visit.request.data)) return null;
  return (
    <VisitButton
      visit={visit}
      newText={getText('startVisit')}
      buttonStyle={[styles.button, !visit.isOpen && styles.start]}
    />
  );
};

/** The open visit, or how many stores were visited lately. */
export const StoreBeatHomeQuickView = () => {
  const isCM = useAppState(isUserCM);
  const isAboveCM = useAppState(isUserCbhPlusUser);
  const hasReports = useAppState(seesVisits);
  const visit = useOwnVisit({ atFocus: true });
  useLastCreations();
  const share = useCoveredShare();
  const request: Requested<object> = isCM ? visit.request : share;
  const isVisiting = visit.isOpen && !isAboveCM;

  const getTitle = () => {
    if (!isCM) return `${share.data.storesCoveredPercentage ?? '0%'} ${getText('storeVisited')}`;
    if (isVisiting) return getText('visitOngoing');
    const { data } = visit.request;
    // The server may leave out a zero.
    return `${isEmpty(data) ? '-' : (data.storesCovered ?? 0)} ${getText('storesCoveredSmall')}`;
  };

  const row = (
    <View testID="quick-view-card" style={styles.row}>
      <Image
        source={Images.storeBeat[isVisiting ? 'clockIcon' : 'storeIconHome']}
        resizeMode="contain"
        style={styles.icon}
      />
      <View style={styles.texts}>
        <CText look="strong" textMessage={getTitle()} />
        <CText
          look="hint"
          textMessage={
            isVisiting
              ? getStoreWithAddress(visit.store)
              : `${getText('inLast')} ${isCM ? 7 : 30} ${getText('daysSmall')}`
          }
          numberOfLines={1}
        />
      </View>
      <NextButton visit={visit} />
    </View>
  );
  return (
    <Card testID="visitsCard" style={styles.card}>
      <WidgetHeader title={getText('storeVisits')}>
        {hasReports ? (
          <TextWithArrow dynamicText={getText('viewReports')} handleNavigation={openLastWeek} />
        ) : null}
      </WidgetHeader>
      {isVisiting ? (
        row
      ) : (
        <Answer request={request} stays isNothing={() => !isEmpty(request.error)}>
          {() => row}
        </Answer>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 10, marginHorizontal: 16, paddingVertical: 16, paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: fontScaling(40), height: fontScaling(40) },
  texts: { flex: 1, gap: 2 },
  button: { width: 104, height: 44, marginTop: 0 },
  start: { backgroundColor: colors.darkGreen },
});
