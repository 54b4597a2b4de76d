import { type ReactNode, useEffect } from 'react';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { NAVIGATION, navigate } from '@/core/navigation';
import { useAppState } from '@/state/hooks';
import type { ChecklistDocument } from '../records';
import { getStoreIds } from '../state';

interface Props {
  /** The store from the route; the one that is worked on if it is empty. */
  storeId?: string;
  /** What a filled checklist looks like, in place of the form. */
  report?: ReactNode;
  children: (document: ChecklistDocument, storeId: string) => ReactNode;
}

/** The sheet of a checklist: it is filled as long as the app holds one. */
export const FormSheet = ({ storeId, report, children }: Props) => {
  const document = useAppState(({ ChecklistState }) => ChecklistState.checklistDetail);
  const isOver = !report && !document;
  useEffect(() => {
    if (isOver) navigate(NAVIGATION.HOME2);
  }, [isOver]);
  return (
    <ScreenContainerHOC flexValue={0.15}>
      {report || (document && children(document, getStoreIds(storeId).join(',')))}
    </ScreenContainerHOC>
  );
};
