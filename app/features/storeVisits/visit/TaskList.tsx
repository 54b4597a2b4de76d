/*
 * Lists the tasks and tickets of a visit as cards, both during the visit and in a report. The list
 * decides for each entry whether it can be viewed and builds its opener; the card just shows a
 * title and, if it got an opener, a link.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import type { CreatedTask, LinkedAction, Visit, VisitedStore } from '../records';
import { getOpener, isShowViewButton, isTicket } from './linkedActions';
import { CreateTaskButton } from './RenderLinkedAction';

/** Some tasks have their title in the message. */
type Linked = LinkedAction & Pick<CreatedTask, 'message'>;

/**
 * `storeData` puts the creation links above the list. For the openers' store id `reportData` goes
 * first, and `storeData` is used only without it.
 */
interface Props {
  taskData: Linked[];
  /** Allows creating more. Unset in reports. */
  storeData?: VisitedStore;
  /** The visit, in a report. */
  reportData?: Visit;
}

/** The tasks and tickets of a visit. */
export const TaskList = ({ taskData, storeData, reportData }: Props) => (
  <View style={styles.list}>
    {storeData ? <CreateTaskButton storeData={storeData} /> : null}
    {taskData.map((action, position) => (
      <TaskItem
        key={action.taskId ?? action.ticketId ?? position}
        action={action}
        onView={
          isShowViewButton(action, reportData)
            ? getOpener(action, (reportData ?? storeData)?.storeId)
            : undefined
        }
      />
    ))}
  </View>
);

interface ItemProps {
  action: Linked;
  /**
   * If unset, the card has no link.
   */
  onView?: () => void;
}

const TaskItem = ({ action, onView }: ItemProps) => {
  const { title, message } = action;
  const label = getText(isTicket(action) ? 'ticketLabel' : 'taskLabel');
  // The message's title wins over the entry's own. With the title "A" and the message title "B"
  // the card shows "B" after the label; with neither, only the label and colon remain.
  const text = `${label}: ${message?.title ?? title ?? ''}`;
  return (
    <Card testID="linkedAction" style={styles.item}>
      <View style={styles.bar} />
      <CText look="body" textMessage={text} numberOfLines={1} style={styles.text} />
      {onView ? (
        <Touchable style={styles.view} onPress={onView}>
          <CText look="link" textMessage={getText('view')} />
        </Touchable>
      ) : null}
    </Card>
  );
};

/**
 * The bar is positioned absolutely, so it takes no part in the row's layout or gap. The item has
 * no vertical padding, so the 44 high link fits into the minimum height of 48.
 */
const styles = StyleSheet.create({
  list: { gap: 8 },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingVertical: 0,
    overflow: 'hidden',
  },
  bar: {
    position: 'absolute',
    left: 0,
    width: 4,
    height: '100%',
    backgroundColor: colors.themeColor,
  },
  text: { flex: 1 },
  view: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 8 },
});
