import type { ComponentType } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import type { Filling } from '../filling';

export interface QuestionProps {
  filling: Filling;
  /** The question's key: see `useQuestion`. */
  name: string;
  showError: boolean;
}

interface Props {
  filling: Filling;
  questions: string[];
  Question: ComponentType<QuestionProps>;
  showError: boolean;
}

/** The questions of one section; those far out of sight are not drawn. */
export const DynamicFormSection = ({ filling, questions, Question, showError }: Props) => (
  <FlatList
    data={questions}
    keyExtractor={(name) => name}
    extraData={showError}
    renderItem={({ item }) => <Question filling={filling} name={item} showError={showError} />}
    initialNumToRender={6}
    windowSize={5}
    keyboardShouldPersistTaps="handled"
    style={styles.list}
    contentContainerStyle={styles.questions}
  />
);

const styles = StyleSheet.create({
  list: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  questions: { paddingTop: 15, paddingBottom: 30 },
});
