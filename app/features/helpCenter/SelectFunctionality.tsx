import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { BackTitle } from '@/components/headers/BackTitle';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { Loader } from '@/components/lists/Answer';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { toShow } from '@/network/refusals';
import { showAlert } from '@/platform/alert';
import { useField } from '@/state/drafts';
import { useFields } from '@/state/hooks';
import { openSession } from './helpRequest';

/** Selects the subject of a help request. The form below has loaded the list. */
export const SelectFunctionality = () => {
  const navigation = useNavigation();
  const [session] = useState(openSession);
  const [modules, setModules] = useField(session, 'modules');
  const { allModules, isFetchModulesLoading, selectModuleErrorData } = useFields(
    'helpCenterState',
    'allModules',
    'isFetchModulesLoading',
    'selectModuleErrorData',
  );

  // After an outage the app asks again and again.
  const isTold = useRef(false);
  useEffect(() => {
    if (isTold.current || isFetchModulesLoading || isEmpty(selectModuleErrorData)) return;
    isTold.current = true;
    const leave = () => {
      // A push message may have opened another screen, even before the error arrived.
      if (navigation.isFocused()) navigateBack();
    };
    showAlert(getText('error'), toShow(selectModuleErrorData).error_description, [
      { text: 'OK', onPress: leave },
    ]);
  }, [isFetchModulesLoading, selectModuleErrorData, navigation]);

  const choose = (name: string) => {
    setModules([name]);
    navigateBack();
  };

  return (
    <ScreenContainerHOC onClosePress={navigateBack}>
      <BackTitle
        testID="backBtnArrowIcon"
        title={getText('selectFunctionality')}
        look="title"
        style={{ marginTop: 12, marginHorizontal: 20 }}
      />
      {isFetchModulesLoading ? (
        <Loader />
      ) : (
        <ChoiceList
          entries={allModules.flatMap(({ functionality }) => functionality || [])}
          getLabel={(name) => name}
          isChosen={(name) => name === modules[0]}
          onChoose={choose}
        />
      )}
    </ScreenContainerHOC>
  );
};
