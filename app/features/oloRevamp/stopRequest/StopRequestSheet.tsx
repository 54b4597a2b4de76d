import { useLayoutEffect, useState } from 'react';
import { ActivityIndicator, Image, ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { Sheet } from '@/components/sheets/Sheet';
import { NAVIGATION, navigate, type RouteName } from '@/core/navigation';
import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { useAppState, useDispatch } from '@/state/hooks';
import type { ChannelEntry } from './channelChoice';
import { OloCheckBoxList } from './OloCheckBoxList';
import { LIMITS, OloDurationPicker } from './OloDurationPicker';
import { getSelectedReason, type StopChoice } from './stopRequest';

interface Props {
  title: string;
  flexValue: number;
  /** The channels on offer, once they are known. */
  entries: ChannelEntry[] | undefined;
  isLoading: boolean;
  error: ServerError;
  /** False where a longer time alone is a request, too. */
  needsChannel: boolean;
  isSending: boolean;
  onSubmit: (selection: ChannelEntry[], choice: StopChoice) => void;
  /** Where closing leads. */
  from: RouteName;
  /** Forgets what was chosen here. */
  reset: () => AppAction;
}

/** The form of a new stop request and of a change to one. */
export const StopRequestSheet = ({
  title,
  flexValue,
  entries,
  isLoading,
  error,
  needsChannel,
  isSending,
  onSubmit,
  from,
  reset,
}: Props) => {
  const dispatch = useDispatch();
  const choice = useAppState((state) => state.oloRevampState);
  const [selection, setSelection] = useState<ChannelEntry[]>([]);
  const reason = getSelectedReason(choice);
  const isReady =
    reason !== '' &&
    choice.oloStopDurationInMins >= LIMITS.shortest &&
    (selection.length > 0 || !needsChannel);

  // Not on closing: the app may have ended in the middle of the last request.
  useLayoutEffect(() => {
    dispatch(reset());
  }, [dispatch, reset]);

  const renderForm = (channels: ChannelEntry[]) => (
    <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
      <CText
        testID="selChannelTurnOffTitle"
        textMessage="Select channels to turn off"
        style={styles.caption}
      />
      <OloCheckBoxList
        channelList={channels}
        selectedChannelList={selection}
        updateSelectedChannelList={setSelection}
      />
      <View style={styles.info}>
        <Image testID="infoIcon" source={Images.olo_revamp.infoIcon} style={styles.infoIcon} />
        <CText
          testID="infoMsg"
          textMessage="Own App- Delivery includes ONDC and IRCTC"
          style={styles.infoText}
        />
      </View>
      <SelectionPressBar
        testID="PressableLabelForReasons"
        componentTitle={getText('SelectReason')}
        value={reason}
        placeholderText={getText('selectHere')}
        action={() => navigate(NAVIGATION.OLO_NEW_REASON_LIST)}
      />
      <View style={styles.bottom}>
        <OloDurationPicker />
        <CButton
          testID="submitBtn"
          buttonText={getText('Submit')}
          loading={isSending}
          isDisable={!isReady}
          onButtonClick={() => onSubmit(selection, choice)}
          buttonStyle={styles.submit}
        />
      </View>
    </ScrollView>
  );

  const renderContent = () => {
    if (isLoading) {
      return (
        <View style={styles.middle}>
          <ActivityIndicator testID="loaderView" size="large" color={colors.themeColor} />
        </View>
      );
    }
    if (!isEmpty(error)) {
      return (
        <View testID="noDataAvailView" style={styles.middle}>
          <NoDataAvailable message={getText('someErrorOccMsg')} />
        </View>
      );
    }
    return entries && renderForm(entries);
  };

  return (
    <Sheet flexValue={flexValue} onClose={() => !isSending && navigate(from)}>
      <View style={styles.sheet}>
        <View style={styles.header}>
          <OloRequestHeader leftTitle={title} rightTitle={choice.selectedOLOStore ?? ''} />
        </View>
        {renderContent()}
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.lightWhite },
  header: { paddingTop: 6, paddingHorizontal: 20 },
  middle: { flex: 1, justifyContent: 'center' },
  form: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 20 },
  caption: {
    marginTop: 4,
    marginBottom: 4,
    color: colors.suvaGrey,
    fontSize: fontScaling(14),
    fontFamily: fonts.families2.medium,
  },
  info: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6, marginBottom: 16 },
  infoIcon: { width: fontScaling(16), height: fontScaling(16) },
  infoText: {
    flexShrink: 1,
    color: colors.suvaGrey,
    fontSize: fontScaling(13),
    fontFamily: fonts.families2.regular,
  },
  bottom: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 16,
    marginTop: 'auto',
    paddingTop: 16,
  },
  submit: {
    flex: 1,
    width: 'auto',
    height: Math.max(fontScaling(50), 44),
    marginTop: 0,
    borderRadius: fontScaling(9),
  },
});
