import type { ReactElement, Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { Filling } from '../../filling';
import { type JumpControl, JumpList } from '../JumpList';
import { FormQuestion } from '../questions/FormQuestion';

interface Props {
  filling: Filling;
  /** The questions' keys. */
  questions: string[];
  showError: boolean;
  header?: ReactElement;
  ref?: Ref<JumpControl>;
  testID?: string;
  ListEmptyComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
}

/** Low enough for questions that are higher than the screen. */
const ON_SCREEN = { itemVisiblePercentThreshold: 30 };

/**
 * Up to this length all questions are rendered. Otherwise late ones would move the button at the end
 * of the list while people tap on it.
 */
const SHORT = 60;

/** A list of questions to answer. Of a long list only those near the visible area are rendered. */
export const DynamicFormSection = ({ filling, questions, showError, ...list }: Props) => (
  <JumpList
    {...list}
    data={questions}
    viewabilityConfig={ON_SCREEN}
    onViewableItemsChanged={filling.see}
    keyExtractor={(name) => name}
    extraData={showError}
    renderRow={(name) => <FormQuestion filling={filling} name={name} showError={showError} />}
    initialNumToRender={6}
    windowSize={questions.length > SHORT ? 5 : 61}
    keyboardShouldPersistTaps="handled"
    style={styles.list}
    contentContainerStyle={styles.questions}
  />
);

const styles = StyleSheet.create({
  list: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  questions: { paddingTop: 15, paddingBottom: 30 },
});
