import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect } from 'react';
import { ActivityIndicator, Image, ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { Person } from '@/components/requests/Person';
import { Sheet } from '@/components/sheets/Sheet';
import { isIOS } from '@/core/constants/shared';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { useAppState, useDispatch } from '@/state/hooks';
import { getStoreWithAddress } from '../RequestSummary';
import type { RequestDetails } from '../records';
import { getOloReqDetails } from '../state';
import {
  getRequestStatusColorAndImage,
  getRequestStatusMessage,
  getViewScreenBadgeStatus,
} from '../status';
import { OloHistoryList } from './OloHistoryList';
import { canDecide, canResumeAll } from './requestActions';
import { useDecision } from './useDecision';

interface BlockProps {
  label: string;
  value?: string;
  /** Shares its row with another one. */
  half?: boolean;
  children?: ReactNode;
}

const Block = ({ label, value, half, children }: BlockProps) => (
  <View style={[styles.block, half && styles.half]}>
    <CText textMessage={label} style={styles.label} />
    {children ?? <CText textMessage={value} numberOfLines={2} style={styles.value} />}
  </View>
);

const StatusBadge = ({ requestData }: { requestData: RequestDetails }) => {
  const { status, color, bgColor } = getViewScreenBadgeStatus(requestData);
  return (
    <View style={[styles.badge, { backgroundColor: bgColor, borderColor: bgColor }]}>
      <CText testID="statusBadge" textMessage={status} style={[styles.badgeText, { color }]} />
    </View>
  );
};

const ReqCurrentStatus = ({ requestData }: { requestData: RequestDetails }) => {
  const { imagePath, textColor } = getRequestStatusColorAndImage(requestData);
  return (
    <View style={styles.status}>
      <Image source={imagePath} style={styles.statusIcon} />
      <CText
        testID="currentStatus"
        textMessage={getRequestStatusMessage(requestData)}
        style={[styles.statusText, { color: textColor }]}
      />
    </View>
  );
};

/** One request in full, with what the user may do about it now. */
export const OloViewRequestDetails = () => {
  const dispatch = useDispatch();
  const { viewRequestId = '' } = useParams('oloNewViewRequestDetails');
  const { oloReqDetailsResult: details, oloReqDetailsLoader: isLoading } = useAppState(
    (state) => state.oloRevampState,
  );
  const decide = useDecision();
  const { requestId = '' } = details;

  // Before anything shows: the details of another request may still be there.
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (isFocused) dispatch(getOloReqDetails(viewRequestId));
  }, [dispatch, isFocused, viewRequestId]);

  const renderButtons = () => {
    if (canResumeAll(details)) {
      return (
        <CButton
          testID="resumeAllBtn"
          buttonText={getText('resumeAll')}
          onButtonClick={() => navigate(NAVIGATION.OLO_RESUME_CHANNEL_CONFIRMATION, { requestId })}
          buttonStyle={styles.resumeAll}
        />
      );
    }
    return canDecide(details) ? <DecisionButtons {...decide(requestId)} /> : null;
  };

  const renderDetails = () => (
    <>
      <ScrollView
        style={styles.card}
        contentContainerStyle={styles.blocks}
        showsVerticalScrollIndicator={false}
      >
        <Block
          label={getText('store')}
          value={getStoreWithAddress(details.storeId, details.storeAddress)}
        />
        <View style={styles.halves}>
          <Block half label={getText('requestIdLabel')} value={requestId} />
          <Block
            half
            label={getText('createdLabel')}
            value={formattedDateTime(details.createdTimestamp, 'h.mmA, D MMMM')}
          />
        </View>
        <View style={styles.halves}>
          <Block half label={getText('submittedBy')}>
            <Person {...details.requester} />
          </Block>
          <Block half label={getText('approver')}>
            <Person {...details.approvedBy} />
          </Block>
        </View>
        <Block label={getText('currentStatus')}>
          <ReqCurrentStatus requestData={details} />
        </Block>
        <Block label={getText('reqHistory')}>
          <OloHistoryList historyList={details.oloHistory ?? []} />
        </Block>
      </ScrollView>
      {renderButtons()}
    </>
  );

  const renderContent = () => {
    if (!isEmpty(details)) return renderDetails();
    return (
      <View style={styles.middle}>
        {isLoading ? (
          <ActivityIndicator size="large" color={colors.themeColor} />
        ) : (
          <NoDataAvailable message={getText('someErrorOccMsg')} />
        )}
      </View>
    );
  };

  return (
    <Sheet flexValue={isIOS ? 0.4 : 0.2} onClose={navigateBack}>
      <View style={styles.sheet}>
        <View style={styles.header}>
          <OloRequestHeader leftTitle={getText('viewRequest')} />
          {isEmpty(details) ? null : <StatusBadge requestData={details} />}
        </View>
        {renderContent()}
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    gap: 12,
    paddingTop: 10,
    paddingHorizontal: 20,
    paddingBottom: 20,
    backgroundColor: colors.lightWhite,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: fontScaling(115),
    height: fontScaling(35),
    borderWidth: 1,
    borderRadius: fontScaling(18),
  },
  badgeText: { fontSize: fontScaling(16), fontFamily: fonts.families2.semiBold },
  middle: { flex: 1, justifyContent: 'center' },
  card: {
    flex: 1,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.dividerColor,
    backgroundColor: colors.white,
  },
  blocks: { gap: 18, padding: 16 },
  halves: { flexDirection: 'row', gap: 12 },
  block: { gap: 4 },
  half: { flex: 1 },
  label: {
    color: colors.suvaGrey,
    fontSize: fontScaling(14),
    fontFamily: fonts.families2.medium,
  },
  value: {
    color: colors.charcoal,
    fontSize: fontScaling(16),
    fontFamily: fonts.families2.medium,
  },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  statusIcon: { width: 18, height: 18 },
  statusText: { flex: 1, fontSize: fontScaling(15), fontFamily: fonts.families2.semiBold },
  resumeAll: { height: 50, marginTop: 0, borderRadius: 8 },
});
