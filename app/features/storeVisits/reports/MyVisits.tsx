import { ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { TextWithArrow } from '@/components/buttons/TextWithArrow';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Answer } from '@/components/lists/Answer';
import { IconLine } from '@/components/requests/IconLine';
import { getNewUserRole } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';
import { openAllOfManager } from '../doors';
import type { Page, Visit } from '../records';
import { getRoleWithName, getStoreWithAddress, showVisitDateFormat } from '../texts';
import { openReport } from './openReport';

const MOST = 5;

const VisitCard = ({ visit }: { visit: Visit }) => (
  <Card testID="myVisit" style={styles.card}>
    <CText look="strong" textMessage={getStoreWithAddress(visit)} numberOfLines={1} />
    <IconLine
      icon={Images.storeBeat.beatTimer}
      text={showVisitDateFormat(visit.endTime)}
      numberOfLines={1}
    />
    <IconLine icon={Images.storeBeat.personIcon} text={getRoleWithName(visit)} numberOfLines={1} />
    <CButton
      testID="viewReportBtn"
      buttonText={getText('viewReport')}
      onButtonClick={() => openReport(visit)}
      buttonStyle={styles.button}
    />
  </Card>
);

/** The employee's latest visits. */
export const MyVisits = ({ request }: { request: Requested<Page<Visit>> }) => {
  const employee = useAppState(({ homeState }) => homeState.employeeDetails);
  const visits = request.isLoading ? [] : (request.data.content ?? []);
  const openAll = () =>
    openAllOfManager({
      name: employee?.employeeName,
      role: getNewUserRole() ?? '',
      empId: employee?.employeeCode,
    });
  return (
    <View testID="myVisits" style={request.isLoading && styles.loading}>
      <View style={styles.heading}>
        <CText
          look="subtitle"
          role="heading"
          textMessage={getText('myReports')}
          style={styles.title}
        />
        {visits.length > MOST ? (
          <TextWithArrow dynamicText={getText('viewReports')} handleNavigation={openAll} />
        ) : null}
      </View>
      <Answer request={request} isNothing={() => false}>
        {() =>
          visits.length ? (
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              style={styles.strip}
              contentContainerStyle={styles.cards}
            >
              {visits.slice(0, MOST).map((visit, index) => (
                <VisitCard key={visit.visitId ?? index} visit={visit} />
              ))}
            </ScrollView>
          ) : (
            <Card>
              <CText look="message" textMessage={getText('noVisitReport')} style={styles.nothing} />
            </Card>
          )
        }
      </Answer>
    </View>
  );
};

const styles = StyleSheet.create({
  // Matches the height of the cards, so that the content below doesn't jump.
  loading: { minHeight: 200 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  title: { flex: 1 },
  nothing: { textAlign: 'center' },
  // Leaves space for the cards' shadows.
  strip: { flexGrow: 0, marginHorizontal: -16 },
  cards: { gap: 12, paddingTop: 4, paddingBottom: 12, paddingHorizontal: 16 },
  card: { width: 250, gap: 8, borderWidth: 1, borderColor: colors.dividerColor },
  button: { height: 44, marginTop: 4 },
});
