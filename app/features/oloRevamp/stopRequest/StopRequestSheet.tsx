import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { Answer, Loader } from '@/components/lists/Answer';
import { Sheet } from '@/components/sheets/Sheet';
import { useForm } from '@/components/useForm';
import { NAVIGATION, navigate, type RouteName, returnTo } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useIsSending } from '@/state/drafts';
import { useAppState } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';
import type { ChannelEntry } from './channelChoice';
import { OloCheckBoxList } from './OloCheckBoxList';
import { LIMITS, OloDurationPicker } from './OloDurationPicker';
import { EMPTY, getSelectedReason, type StopChoice } from './stopRequest';

interface Props {
  title: string;
  storeId: string;
  flexValue: number;
  /** The request that `channels` are computed from. */
  request: Requested<object>;
  channels: ChannelEntry[];
  /** False if a new duration alone can be submitted, too. */
  needsChannel: boolean;
  /** The name of the draft. */
  form: string;
  onSubmit: (selection: ChannelEntry[], choice: StopChoice, form: string) => void;
  /** The screen to return to when the sheet is closed. */
  from: RouteName;
}

/** The common form to create and to change a stop request. */
export const StopRequestSheet = ({
  title,
  storeId,
  flexValue,
  request,
  channels,
  needsChannel,
  form,
  onSubmit,
  from,
}: Props) => {
  const draft = useForm(form, EMPTY);
  const isSending = useIsSending(draft);
  const choice = useAppState(() => draft.read());
  const selection = choice.channels.flatMap(
    (type) => channels.find(({ channelType }) => channelType === type) ?? [],
  );
  const reason = getSelectedReason(choice);
  const isReady =
    reason !== '' &&
    choice.oloStopDurationInMins >= LIMITS.shortest &&
    (selection.length > 0 || !needsChannel);

  const renderForm = () => (
    <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
      <CText
        look="label"
        testID="selChannelTurnOffTitle"
        textMessage="Select channels to turn off"
        style={styles.caption}
      />
      <OloCheckBoxList
        channelList={channels}
        selectedChannelList={selection}
        updateSelectedChannelList={(chosen) =>
          draft.set(
            'channels',
            chosen.map(({ channelType }) => channelType),
          )
        }
      />
      <View style={styles.info}>
        <Image testID="infoIcon" source={Images.olo_revamp.infoIcon} style={styles.infoIcon} />
        <CText
          look="hint"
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
        action={() => navigate(NAVIGATION.OLO_NEW_REASON_LIST, { form })}
      />
      <View style={styles.bottom}>
        <OloDurationPicker draft={draft} />
        <CButton
          testID="submitBtn"
          buttonText={getText('Submit')}
          loading={isSending}
          isDisable={!isReady}
          onButtonClick={() => onSubmit(selection, choice, draft.id)}
          buttonStyle={styles.submit}
        />
      </View>
    </ScrollView>
  );

  return (
    <Sheet flexValue={flexValue} onClose={() => returnTo(from)}>
      <View style={styles.sheet}>
        <View style={styles.header}>
          <OloRequestHeader leftTitle={title} rightTitle={storeId} />
        </View>
        <Answer
          request={request}
          stays
          loader={<Loader testID="loaderView" />}
          emptyText={getText('someErrorOccMsg')}
          errorText={getText('someErrorOccMsg')}
        >
          {renderForm}
        </Answer>
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, flexShrink: 1, backgroundColor: colors.lightWhite },
  header: { paddingTop: 6, paddingHorizontal: 20 },
  form: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 20 },
  caption: { marginVertical: 4 },
  info: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6, marginBottom: 16 },
  infoIcon: { width: fontScaling(16), height: fontScaling(16) },
  infoText: { flexShrink: 1 },
  bottom: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 16,
    marginTop: 'auto',
    paddingTop: 16,
  },
  submit: { flex: 1, width: 'auto' },
});
