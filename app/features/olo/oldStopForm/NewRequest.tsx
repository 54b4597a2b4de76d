import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Nothing } from '@/components/lists/Answer';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useFormStore } from '@/components/stores/useFormStore';
import { STOPOLO_CHANNEL_TYPE } from '@/core/constants/shared';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useChoices } from '@/state/useChoices';
import { OloSheetTitle } from '../forms/OloSheetTitle';
import { OloStepButtons } from '../forms/OloStepButtons';
import { fetchChannelListAction, fetchDurationListAction, fetchReasonListAction } from '../state';
import { ChannelItem, type Entry } from './ChannelItem';
import {
  type ChosenChannel,
  isAll,
  isReasonComplete,
  type RequestedChannel,
  tapChannel,
  toRequest,
} from './stopForm';
import { useStopForm } from './useStopForm';

const ALL: Entry = { type: STOPOLO_CHANNEL_TYPE.ALL, channel: getText('AllChannel') };

/**
 * Selects the channels to switch off, with reason and duration. The app has no link to this old form,
 * only the route: people use `oloRevamp/stopRequest`.
 */
export const NewRequest = () => {
  const { isEdit = false, ...params } = useParams('NewRequest');
  const storeId = useFormStore(params.storeId);
  const channels = useChoices(
    'stopOloState',
    'channelList',
    storeId && (() => fetchChannelListAction(storeId)),
    [storeId],
  );
  const reasons = useChoices('stopOloState', 'reasonList', fetchReasonListAction);
  const durations = useChoices('stopOloState', 'durationList', fetchDurationListAction);
  const missing = [channels, reasons, durations].find(({ data }) => data.length === 0);

  const entries = [ALL, ...channels.data];
  const form = useStopForm(storeId, entries);
  const { chosen, isSending } = form;
  const [confirmed, setConfirmed] = useState<RequestedChannel[]>([]);

  // A channel that is ticked again has the reason and duration it had before.
  const known = useRef<Record<string, ChosenChannel | undefined>>({});
  const tap = ({ type, channel }: Entry) => {
    const [{ reason }] = reasons.data;
    const [{ duration: stopFor }] = durations.data;
    for (const one of chosen) known.current[one.type] = { ...one, details: '' };
    form.set(tapChannel(chosen, { reason, stopFor, ...known.current[type], type, channel }));
  };
  const change = (type: string) => (terms: Partial<ChosenChannel>) =>
    form.set(form.read().map((one) => (one.type === type ? { ...one, ...terms } : one)));

  const review = (requested: RequestedChannel[]) =>
    navigate(NAVIGATION.REVIEW_REQUEST, { channels: requested, storeId, isPending: isEdit });
  const confirm = () => {
    const requested = chosen.map(toRequest);
    setConfirmed(requested);
    review(requested);
  };

  return (
    <ScreenContainerHOC flexValue={chosen.length > 0 ? 0.15 : 0.4}>
      <View style={styles.sheet}>
        <OloSheetTitle title={getText('oloOffReq')} storeId={storeId} />
        {missing ? (
          <Nothing request={missing} />
        ) : (
          <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
            <CText look="subtitle" role="heading" textMessage={getText('newReq')} />
            <CText look="hint" textMessage={getText('selChanDur')} />
            {entries.map((entry) => (
              <ChannelItem
                key={entry.type}
                entry={entry}
                chosen={chosen.find(({ type }) => type === entry.type)}
                isLocked={chosen.some(isAll) && !isAll(entry)}
                onTap={() => tap(entry)}
                onChange={change(entry.type)}
              />
            ))}
          </ScrollView>
        )}
        <OloStepButtons
          onBack={() => (isEdit ? review(confirmed) : navigateBack())}
          nextText={getText(isEdit ? 'Update' : 'Confirm')}
          onNext={confirm}
          isDisable={
            isSending || Boolean(missing) || !chosen.length || !chosen.every(isReasonComplete)
          }
        />
      </View>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.lightWhite },
  form: { paddingHorizontal: 20, paddingBottom: 10 },
});
