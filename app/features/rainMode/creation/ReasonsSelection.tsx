import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { BackTitle } from '@/components/headers/BackTitle';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { CTextInput } from '@/components/inputs/CTextInput';
import { Loader } from '@/components/lists/Answer';
import { ShowToastMessage } from '@/components/messages/toast';
import { Sheet } from '@/components/sheets/Sheet';
import { useForm } from '@/components/useForm';
import { AppConstants } from '@/core/constants';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useField } from '@/state/drafts';
import { useReasons } from './useReasons';

const OTHERS = AppConstants.CUSTOM_REASON_TYPE;
const MAX_LENGTH = 100;

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** Selects a reason, or lets people type one. */
export const ReasonsSelection = () => {
  const {
    selectedReason = '',
    selectedOtherReasonValue = '',
    ...params
  } = useParams('REASONSELECTION');
  const { reasonsList, isLoading } = useReasons();
  const [atFirst] = useState({ chosen: selectedReason, typed: selectedOtherReasonValue });
  const draft = useForm('reason of delivery restrictions', atFirst);
  const [chosen, setChosen] = useField(draft, 'chosen');
  const [typed, setTyped] = useField(draft, 'typed');
  const isOther = chosen === OTHERS;

  const choose = (reason: string) => {
    setChosen(reason);
    if (reason !== OTHERS) setTyped('');
  };

  const update = () => {
    if (!chosen) return ShowToastMessage(getText('noReasonChosen'));
    if (isOther && !typed) return ShowToastMessage(getText('otherReasonMissing'));
    params.setSelectedReason?.(chosen);
    params.setSelectedOtherReasonValue?.(typed);
    navigateBack();
  };

  return (
    <Sheet flexValue={1} onClose={navigateBack}>
      <BackTitle
        testID="backButton"
        look="title"
        title={getText('SelectReason')}
        style={styles.title}
      />
      {isLoading ? (
        <Loader />
      ) : (
        <ChoiceList
          entries={[...reasonsList.flatMap(({ reason }) => reason || []), OTHERS]}
          getLabel={(reason) => (reason === OTHERS ? `${reason} ${getText('enterBelow')}` : reason)}
          isChosen={(reason) => isSame(reason, chosen)}
          onChoose={choose}
          footer={
            <CTextInput
              // Mounts the input again, which focuses it.
              key={String(isOther)}
              shouldAutoFocus={isOther}
              aria-label={OTHERS}
              value={typed}
              onChangeText={setTyped}
              placeholder={getText('enterHere')}
              maxLength={MAX_LENGTH}
              editable={isOther}
            />
          }
        />
      )}
      <View style={styles.button}>
        <CButton
          testID="updateReasonBtn"
          isOfflineModeEnabled
          buttonText={getText('updateReason')}
          onButtonClick={update}
        />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  title: { marginTop: 12, marginHorizontal: 20 },
  button: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: 20 },
});
