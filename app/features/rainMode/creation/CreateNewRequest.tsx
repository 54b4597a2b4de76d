import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { Answer } from '@/components/lists/Answer';
import { ShowToastMessage } from '@/components/messages/toast';
import { FormSheet } from '@/components/sheets/FormSheet';
import { useFormStore } from '@/components/stores/useFormStore';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { getReason } from '@/network/refusals';
import { useField, useIsSending } from '@/state/drafts';
import { useRequest } from '@/state/useRequest';
import { HoursPicker } from '../HoursPicker';
import type { RainModeRequest } from '../records';
import { fetchRainModeRestrictionList, submitNewRainModeRequest } from '../state';
import { getRestrictionTypesAsString } from '../texts';
import {
  createBody,
  EMPTY,
  getRestrictedStore,
  getTicked,
  holdsAtOnce,
  toggle,
} from './newRequest';
import { useReasons } from './useReasons';

/** Requests restrictions for a store's delivery, such as during rain. */
export const CreateNewRequest = () => {
  const storeId = useFormStore(undefined, getRestrictedStore);
  const [send] = useWrite();
  const draft = useForm(`delivery restrictions ${storeId}`, EMPTY);
  const isSending = useIsSending(draft);
  const [ticked, setTicked] = useField(draft, 'ticked');
  const [minutes, setMinutes] = useField(draft, 'minutes');
  const [reason, setReason] = useField(draft, 'reason');
  const [otherReason, setOtherReason] = useField(draft, 'otherReason');
  const offered = useRequest(
    'rainModeState',
    'rainModeRestrictionList',
    fetchRainModeRestrictionList,
    [],
  );
  const restrictions = getTicked(offered.data, { ticked });
  // Loads the reasons in advance.
  useReasons();

  const submit = () => {
    if (restrictions.length === 0) return ShowToastMessage(getText('restrictionMissing'));
    if (!reason) return ShowToastMessage(getText('reasonMissing'));
    send(
      submitNewRainModeRequest(createBody(storeId, restrictions, draft.read()), draft.id),
      (requestDetails: RainModeRequest) =>
        navigate(NAVIGATION.RAINMODEREQUESTCONFIRMATION, {
          status: holdsAtOnce(requestDetails) ? 'Success' : 'Processing',
          requestDetails,
        }),
      (error) => navigate(NAVIGATION.FAILURE_REQUEST, { error, isRevamp: true }),
      (requestDetails: RainModeRequest) =>
        ShowToastMessage(
          getText(holdsAtOnce(requestDetails) ? 'restrictionsActive' : 'reqSubmitted'),
        ),
    );
  };

  const discard = () => {
    setTicked([]);
    setMinutes(EMPTY.minutes);
    setReason('');
    setOtherReason('');
  };

  return (
    <FormSheet
      title={getText('newRequest')}
      flexValue={0.6}
      aside={<CText look="label" testID="requestStore" textMessage={storeId} />}
      isReady={offered.data.length > 0}
      isSending={isSending}
      discard={{ testID: 'discardBtn', onPress: discard, tint: colors.themeColor }}
      submit={{ testID: 'submitBtn', onPress: submit }}
    >
      <Answer
        request={offered}
        stays
        emptyText={getText('rainModeNoRestrictionMsg')}
        errorText={getReason(offered.error) ?? getText('someErrorOccMsg')}
      >
        {(list) => (
          <>
            <View>
              <CText look="label" role="heading" textMessage={getText('selectRestrictions')} />
              {list.map((restriction) => (
                <CCheckbox
                  key={restriction.restrictionType}
                  look="value"
                  label={getRestrictionTypesAsString([restriction])}
                  isCheck={restrictions.includes(restriction)}
                  color={restrictions.includes(restriction) ? undefined : colors.grayVariant}
                  onCheckboxPress={() => !isSending && setTicked(toggle(restrictions, restriction))}
                  containerStyle={styles.restriction}
                />
              ))}
            </View>
            <HoursPicker minutes={minutes} onChange={setMinutes} disabled={isSending} />
            <SelectionPressBar
              testID="reasonBar"
              componentTitle={getText('SelectReason')}
              value={reason}
              placeholderText={getText('select')}
              disabled={isSending}
              action={() =>
                navigate(NAVIGATION.REASONSELECTION, {
                  selectedReason: reason,
                  selectedOtherReasonValue: otherReason,
                  setSelectedReason: setReason,
                  setSelectedOtherReasonValue: setOtherReason,
                })
              }
            />
          </>
        )}
      </Answer>
    </FormSheet>
  );
};

const styles = StyleSheet.create({ restriction: { minHeight: 44 } });
