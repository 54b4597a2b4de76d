import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { CTextInput } from '@/components/inputs/CTextInput';
import { SelectionField } from '@/components/inputs/SelectionField';
import { ErrorToast } from '@/components/messages/ErrorToast';
import { goBack } from '@/components/sheets/goBack';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isSignedIn } from '@/core/session';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { type Draft, useField } from '@/state/drafts';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { isComplete, type RequestTexts } from './helpRequest';
import { fetchHelpCenterModule } from './state';
import { UploadImageListSection } from './UploadImageListSection';
import { useHelpRequest } from './useHelpRequest';

const MOST_CHARACTERS = 500;

const IDENTITY = [
  { name: 'employeeId', title: getText('EmployeeID'), testID: 'employeeTestId', isNumber: true },
  { name: 'emailId', title: getText('employeeEmail'), testID: 'employeeEmailTestId' },
  {
    name: 'mobileNumber',
    title: getText('mobileNumber'),
    testID: 'mobileNumberTestId',
    isNumber: true,
  },
  { name: 'storeId', title: getText('StoreID'), testID: 'storeTestId' },
] as const;

interface FieldProps {
  draft: Draft<RequestTexts>;
  name: keyof RequestTexts;
  title: string;
  testID: string;
  isNumber?: boolean;
  isLong?: boolean;
  isFirst?: boolean;
  disabled: boolean;
}

const Field = (props: FieldProps) => {
  const { draft, name, title, testID, isNumber, isLong, isFirst, disabled } = props;
  const [value, setValue] = useField(draft, name);
  return (
    <View style={styles.field}>
      <CText look="label" textMessage={title} />
      <CTextInput
        testID={testID}
        aria-label={title}
        value={value}
        onChangeText={setValue}
        editable={!disabled}
        placeholder={getText('typeHere')}
        keyboardType={isNumber ? 'number-pad' : 'default'}
        autoCapitalize={isLong ? 'sentences' : 'none'}
        autoCorrect={Boolean(isLong)}
        shouldAutoFocus={isFirst}
        multiline={isLong}
        maxLength={isLong ? MOST_CHARACTERS : 150}
      />
    </View>
  );
};

/** Sends a request to the support team, also before signing in. */
export const HelpCenter = () => {
  const { draft, session, read, submit, isBusy, mistake, isMistaken } = useHelpRequest();
  const [modules] = useField(session, 'modules');
  const isReady = useAppState(() => isComplete(read()));
  const isLoggedIn = isSignedIn();
  const functionalities = useRequest(
    'helpCenterState',
    'allModules',
    () => fetchHelpCenterModule(isLoggedIn),
    [isLoggedIn],
  );
  const body = useRef<ScrollView>(null);
  useEffect(() => {
    if (mistake.text) body.current?.scrollTo({ y: 0 });
  }, [mistake]);

  const goToSelectFunctionality = () => {
    if (!isEmpty(functionalities.error)) functionalities.reload();
    navigate(NAVIGATION.SELECTFUNCTIONALITY);
  };

  return (
    <ScreenContainerHOC flexValue={0.15} onClosePress={goBack}>
      <BackTitle
        testID="backButtonTestId"
        title={getText(isLoggedIn ? 'shareFeedback' : 'getHelp')}
        look="title"
        onPress={goBack}
        style={styles.title}
      />
      <ScrollView
        ref={body}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        {isMistaken ? <ErrorToast isInline errorMessage={mistake.text} /> : null}
        {IDENTITY.map((field, position) => (
          <Field
            key={field.name}
            {...field}
            draft={draft}
            isFirst={position === 0}
            disabled={isBusy}
          />
        ))}
        <SelectionField
          componentTitle={getText('selectFunctionality')}
          value={modules[0] ?? ''}
          placeholderText={getText('selectPlaceHolder')}
          action={goToSelectFunctionality}
          disabled={isBusy}
        />
        <Field
          draft={draft}
          name="description"
          title={`${getText('description')}${getText('descOptional')}`}
          testID="descriptionTestId"
          isLong
          disabled={isBusy}
        />
        <UploadImageListSection session={session} disabled={isBusy} />
      </ScrollView>
      <View style={styles.footer}>
        <CButton
          testID="submitButtonTestId"
          buttonText={getText(isLoggedIn ? 'subFeedBack' : 'next')}
          loading={isBusy}
          isDisable={!isReady}
          onButtonClick={submit}
        />
      </View>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  title: { alignSelf: 'flex-start', marginTop: 12, marginHorizontal: 20 },
  field: { gap: 8 },
  body: { flexGrow: 1, flexShrink: 1 },
  content: { gap: 16, paddingTop: 8, paddingHorizontal: 20, paddingBottom: 20 },
  footer: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: 20 },
});
