import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { SearchField } from '@/components/inputs/SearchField';
import { Loader } from '@/components/lists/Answer';
import { goBack } from '@/components/sheets/goBack';
import { Sheet } from '@/components/sheets/Sheet';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import type { Requested } from '@/state/useRequest';
import { TicketHeader } from '../TicketHeader';
import type { Choice } from './ticketForm';

interface Props {
  headerTitleLeft: string;
  headerTitleRight?: string;
  /** Shows a back arrow. */
  displayHeaderIcon?: boolean;
  dataList: Choice[];
  /** The request that loads the list. */
  request: Requested<unknown>;
  selectedState?: Choice | null;
  searchPlaceHolder: string;
  noFilterDataMsg: string;
  buttonTitle?: string;
  onPressConfirm: (entry: Choice) => void;
  highlightSelectedItem?: boolean;
}

/** Selects an entry from a searchable list. */
export const CreateTicketMasterList = ({
  headerTitleLeft,
  headerTitleRight,
  displayHeaderIcon = true,
  dataList,
  request,
  selectedState = null,
  searchPlaceHolder,
  noFilterDataMsg,
  buttonTitle = getText('Confirm'),
  onPressConfirm,
  highlightSelectedItem = false,
}: Props) => {
  const [marked, setMarked] = useState(selectedState);
  const [text, setText] = useState('');
  const wanted = text.trim().toUpperCase();
  const shown = dataList.filter(({ name }) => name.toUpperCase().includes(wanted));
  const nothing = getText('noFieldValueForCombo');

  const search = (typed: string) => {
    setText(typed);
    // Deselects the entry, because the search may hide it.
    setMarked(null);
  };

  return (
    <Sheet flexValue={0.15} onClose={goBack} onBack={navigateBack}>
      <TicketHeader
        leftTitle={headerTitleLeft}
        rightTitle={headerTitleRight}
        enableBackNav={displayHeaderIcon}
      />
      {dataList.length ? (
        <View style={styles.search}>
          <SearchField
            testID="SearchBox"
            value={text}
            onChangeText={search}
            placeholder={searchPlaceHolder}
          />
        </View>
      ) : null}
      <ChoiceList
        testIDs={['createTicketMasterList', 'masterListTouchableId']}
        entries={shown}
        search={text}
        request={request}
        loader={<Loader testID="screenLoader" />}
        emptyText={dataList.length ? noFilterDataMsg : nothing}
        errorText={nothing}
        getLabel={({ name }) => name}
        isChosen={({ id }) => id === marked?.id}
        onChoose={setMarked}
        isTinted={highlightSelectedItem}
      />
      {shown.length ? (
        <View style={styles.foot}>
          <CButton
            testID="submitTicketBtn"
            buttonText={buttonTitle}
            isDisable={!marked}
            onButtonClick={() => marked && onPressConfirm(marked)}
          />
        </View>
      ) : null}
    </Sheet>
  );
};

const styles = StyleSheet.create({
  search: { paddingVertical: 8, paddingHorizontal: 20 },
  foot: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: 20 },
});
