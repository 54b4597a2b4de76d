/*
 * Loads the filled checklist of a store for the selected day and leaves the drawing of it to a
 * render function. The day is weekDate from the shared state, the same field that the strip of
 * days inside ReportHead sets. The formatted day goes into the request and is also the key of the
 * body, so another day mounts a new body.
 */
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answer } from '@/components/lists/Answer';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { ChecklistDocument } from '../../records';
import { DAY } from '../../rules';
import { fetchFilledChecklistData, getStoreIds } from '../../state';
import { ReportHead } from './ReportHead';

export interface FilledParams {
  storeId: string;
  headerName?: string;
  checklistType?: string | null;
  /** Shows the scores. */
  isFromCompliance?: boolean;
}

interface Props extends FilledParams {
  /** Shown above the days. */
  tabs?: ReactNode;
  /**
   * Called from within Answer, so it gets a document and needs no case for loading or failure.
   */
  children: (document: ChecklistDocument) => ReactNode;
}

/** The checklist of a store on a day, which can be changed. */
export const FilledChecklist = (props: Props) => {
  const { storeId, headerName = '', checklistType, tabs, children } = props;
  const { weekDate } = useFields('ChecklistState', 'weekDate');
  // Both the parameters of the fetch and, by its values, the list given to useRequest, so a new
  // field reaches both. The store ids are joined because equal strings compare as equal, while a
  // new array differs at each render.
  const filled = {
    checklistName: headerName,
    date: dayjs(weekDate).format(DAY),
    storeId: getStoreIds(storeId).join(','),
    checklistType,
  };
  const request = useRequest(
    'ChecklistState',
    'filledchecklistData',
    () => fetchFilledChecklistData(filled),
    Object.values(filled),
  );

  return (
    <>
      <ReportHead title={headerName} locationCode={storeId || getStoreID()}>
        {tabs}
      </ReportHead>
      <Answer
        request={request}
        emptyText={getText('checklistEmpty')}
        errorText={getText('checklistEmpty')}
      >
        {(document) => (
          <View key={filled.date} testID="isUpdateSelectedData" style={styles.body}>
            {children(document)}
          </View>
        )}
      </Answer>
    </>
  );
};

const styles = StyleSheet.create({
  // Scrolls to the top when the day changes.
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});
