/*
 * Draws answered questions in a FlatList, each through CheckIdentifier in its report form, with an
 * empty view if there are none. The test ID and the header pass straight to the list.
 */
import type { ReactElement } from 'react';
import { FlatList } from 'react-native';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { getText } from '@/core/texts';
import { CheckIdentifier } from '../../forms/questions/CheckIdentifier';
import type { Question } from '../../records';

interface Props {
  /**
   * Ids may repeat, since the position is part of the key: id 7 at places 0 and 1 gives 7#0 and
   * 7#1.
   */
  questions: Question[];
  /** Shows the scores. */
  isAuditType?: boolean;
  testID: string;
  ListHeaderComponent?: ReactElement;
}

/** A list of answered questions. */
export const FilledQuestions = ({ questions, isAuditType, ...list }: Props) => (
  <FlatList
    {...list}
    data={questions}
    keyExtractor={({ id }, index) => `${id}#${index}`}
    renderItem={({ item }) => (
      <CheckIdentifier isFromReport isAuditType={isAuditType} item={item} />
    )}
    initialNumToRender={5}
    ListEmptyComponent={<EmptyCheckListView message={getText('checklistEmpty')} />}
  />
);
