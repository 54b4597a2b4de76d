/*
 * Draws the questions of a form in a FlatList whose data are only their keys; each FormQuestion
 * gets its key together with the filling.
 */
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import type { Filling } from '../filling';
import { FormQuestion } from '../forms/questions/FormQuestion';

/**
 * Keys must be unique, as they also identify the rows. The settings made here follow the caller's
 * props, so a windowSize passed in has no effect.
 */
interface Props
  extends Omit<FlatListProps<string>, 'data' | 'renderItem' | 'style' | 'contentContainerStyle'> {
  filling: Filling;
  /** Their keys. */
  questions: string[];
  /**
   * Also the extraData of the list, since the rows depend on it while the keys stay the same.
   */
  showError: boolean;
  ref?: React.Ref<FlatList<string>>;
}

/** Questions that somebody answers; those far out of sight are not drawn. */
export const DynamicFormSection = ({ filling, questions, showError, ...list }: Props) => (
  <FlatList
    {...list}
    data={questions}
    keyExtractor={(name) => name}
    extraData={showError}
    renderItem={({ item }) => <FormQuestion filling={filling} name={item} showError={showError} />}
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
