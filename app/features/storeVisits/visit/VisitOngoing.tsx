import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { Loader } from '@/components/lists/Answer';
import { HighSheet } from '@/components/sheets/HighSheet';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAppState, useFields } from '@/state/hooks';
import { BannerOutSideGeoFence } from '../BannerOutSideGeoFence';
import { StoreBeatHeader } from '../StoreBeatHeader';
import { findBegun } from '../state';
import { formatDateTimeToAMPM } from '../texts';
import { convertToISO, getTaskDataArray } from '../visitBody';
import { RenderLinkedAction } from './RenderLinkedAction';
import { PrivateNoteField } from './RenderPrivateNote';
import { RenderTextInput } from './RenderTextInput';
import { StoreInsights } from './StoreInsights';
import { TaskList } from './TaskList';
import { useVisit } from './useVisit';
import { VisitPhotos } from './VisitPhotos';
import { VisitStartTime } from './VisitStartTime';

const isSriLanka = getCurrentBrand(BRANDS.SRI_LANKA);

/** The form of a running visit. */
export const VisitOngoing = () => {
  const { storeData = { storeId: '' } } = useParams('VisitOngoing');
  const isOnTop = useIsFocused();
  const { visit, store, draft, openedAt, isLoading, isBusy, ...steps } = useVisit(storeData);
  // While the start is unanswered, nobody knows whether it was inside.
  const isUnanswered = useAppState(findBegun) !== undefined;
  const isOutside = visit.visitId ? !visit.geoFencingData : !isUnanswered;
  const linked = getTaskDataArray(
    useFields(
      'storeBeatState',
      'onGoingStatusData',
      'startVisitData',
      'storeVisitTaskData',
      'storeVisitTicketData',
    ),
  );

  return (
    <View style={[styles.screen, isOnTop && styles.dimmed]}>
      <HighSheet
        head={<StoreBeatHeader isOngoing reportData={store} />}
        onClose={steps.close}
        keepsHeight
        footer={
          isBusy ? null : (
            <CardButtons
              buttons={[
                {
                  testID: 'goback',
                  text: getText('abandonText'),
                  onPress: steps.abandon,
                  isOutLined: true,
                },
                {
                  testID: 'goback',
                  text: getText('saveDraft'),
                  onPress: steps.save,
                  isOutLined: true,
                },
                {
                  testID: 'visitAction',
                  text: getText('endVisit'),
                  onPress: steps.end,
                  isOfflineModeEnabled: false,
                },
              ]}
            />
          )
        }
      >
        {isLoading ? (
          <Loader />
        ) : (
          <View style={styles.visit}>
            {isOutside ? <BannerOutSideGeoFence /> : null}
            <VisitStartTime
              currentTime={formatDateTimeToAMPM(visit.startTime ?? convertToISO(openedAt))}
            />
            <StoreInsights storeData={store} />
            <CText
              look="subtitle"
              role="heading"
              textMessage={getText('yourNotes').toUpperCase()}
              style={styles.heading}
            />
            <RenderTextInput
              draft={draft}
              note="brightSpots"
              headerText={getText('whatWentWellAsterisk')}
              placeholderText={getText('whatWell')}
              isMendatory
            />
            <RenderTextInput
              draft={draft}
              note="setbacksAndChallenges"
              headerText={getText('areasOfOppotunityAsterisk')}
              placeholderText={getText('areasOfOppotunity')}
              isMendatory
            />
            <RenderTextInput
              draft={draft}
              note="growthIdeas"
              headerText={getText('growth')}
              placeholderText={getText('shareIdeas')}
            />
            {linked.length ? (
              <TaskList taskData={linked} storeData={store} />
            ) : isSriLanka ? null : (
              <RenderLinkedAction storeData={store} />
            )}
            <VisitPhotos draft={draft} />
            <PrivateNoteField draft={draft} />
          </View>
        )}
      </HighSheet>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // A page that looks like a sheet, because other sheets open above it. Those dim it themselves.
  dimmed: { backgroundColor: colors.containerGrey },
  visit: { gap: 16, paddingTop: 4 },
  heading: { marginBottom: -4 },
});
