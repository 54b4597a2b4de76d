/*
 * Shows a card on the home screen with a short list of either overdue or new tasks, and buttons to
 * create a task or view all. The selected entry of CATEGORIES drives everything: its type goes
 * into the request, its label into the selector and its getTime into the rows. The selector has no
 * state of its own and reports each turn to the card, which then requests the other kind.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { WidgetHeader } from '@/components/headers/WidgetHeader';
import { Answer } from '@/components/lists/Answer';
import { QuickRow } from '@/components/lists/QuickRow';
import { Touchable } from '@/components/Touchable';
import { useAtTime } from '@/components/useClock';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { getReason } from '@/network/refusals';
import { useRequest } from '@/state/useRequest';
import { getDayDifference, getDayDifferenceOverDue } from '../dates';
import type { Task } from '../records';
import { fetchHomeQuickViewData } from '../state';

const { OVERDUE, NEW } = AppConstants.TASK_MANAGEMENT.REQ_TYPE;

/**
 * Type and getTime are kept together so that the tasks and the way their time is worded change as
 * one. The labels are read once, when the module loads.
 */
const CATEGORIES = [
  { type: OVERDUE, label: getText('overDueTab'), getTime: getDayDifferenceOverDue },
  { type: NEW, label: getText('newTab'), getTime: getDayDifference },
] as const;
/**
 * The state has to hold one of these very objects, not a copy, because the selector finds its
 * position with indexOf, which compares by identity.
 */
type Category = (typeof CATEGORIES)[number];

interface SelectorProps {
  selected: Category;
  onSelect: (category: Category) => void;
}

/** Switches between the kinds of tasks. */
const TaskCategorySelector = ({ selected, onSelect }: SelectorProps) => {
  // Returns a handler, so turn(-1) in the markup prepares a step and does not take it during
  // rendering.
  const turn = (steps: number) => () => {
    // Adding the length keeps the index from becoming negative. One step back from the first of
    // two gives 0 - 1 + 2 = 1, the last one; without the addition, -1 % 2 would stay -1 and select
    // nothing.
    const index = CATEGORIES.indexOf(selected) + steps + CATEGORIES.length;
    onSelect(CATEGORIES[index % CATEGORIES.length]);
  };
  const { leftChevron, rightChevron } = Images.taskmanager;
  return (
    <View style={styles.selector}>
      <IconButton
        testID="previousTasks"
        name={getText('Previous')}
        icon={leftChevron}
        size={12}
        onPress={turn(-1)}
      />
      <Touchable testID="taskCategory" onPress={turn(1)} style={styles.category}>
        <CText look="strong" textMessage={selected.label} />
      </Touchable>
      <IconButton
        testID="nextTasks"
        name={getText('next')}
        icon={rightChevron}
        size={12}
        onPress={turn(1)}
      />
    </View>
  );
};

const TaskRow = ({ task, getTime }: { task: Task } & Pick<Category, 'getTime'>) => {
  const { message, sender } = task;
  // A task without a due time gets an empty text and never reaches getTime.
  const time = useAtTime(() => (message?.dueDateTime ? getTime(message.dueDateTime) : ''));
  // Here only the critical flag makes a task red; being overdue does not, since the selected kind
  // already tells that.
  const color = message?.isCritical ? colors.red : colors.themeColor;
  // Leaves out what is missing: "Ann (GDM)" with a role, "Ann" without one, and an empty text if
  // there is no sender.
  const assigner = `${sender?.name ?? ''}${sender?.role ? ` (${sender.role})` : ''}`;
  return (
    <QuickRow
      testID="quickTask"
      title={message?.title}
      subtitle={`${getText('assignedBy')} ${assigner}`}
      time={time}
      color={color}
      onPress={() => navigate(NAVIGATION.VIEW_TASK, { requestData: task, isFromHome: true })}
    />
  );
};

/** New or overdue tasks on the home screen. */
export const Taskmanagement = () => {
  // The card opens with the overdue tasks, the first entry.
  const [category, setCategory] = useState<Category>(CATEGORIES[0]);
  const { type, getTime } = category;
  // The type is listed as a dependency too, so that turning the selector leads to a new request
  // and not to the tasks of the former kind.
  const request = useRequest(
    'taskManagerState',
    'quickViewData',
    () => fetchHomeQuickViewData(type),
    [type],
    { atFocus: true },
  );
  // If the request fails, a reason found in the error is preferred to the general text. The rows
  // receive the whole task and pass it on when opened, so the task screen has it at once.
  return (
    <Card testID="tasksCard" style={styles.card}>
      <WidgetHeader title={getText('taskHomeWidgetTitle')}>
        <OloHWButton
          testID="createTaskBtn"
          label={`+ ${getText('createNew')}`}
          onPress={() => navigate(NAVIGATION.TASK_CREATE, { from: 'task' })}
        />
      </WidgetHeader>
      <View style={styles.header}>
        <TaskCategorySelector selected={category} onSelect={setCategory} />
        <OloHWButton
          testID="viewAllTasks"
          label={getText('viewAll')}
          displayIcon
          onPress={() => navigate(NAVIGATION.TASK_VIEW)}
        />
      </View>
      <Answer
        request={request}
        stays
        emptyText={getText('noTaskAvailable')}
        errorText={getReason(request.error) ?? getText('someErrorOccMsg')}
      >
        {(tasks) => (
          <View style={styles.list}>
            {tasks.map((task) => (
              <TaskRow key={task.notificationId} task={task} getTime={getTime} />
            ))}
          </View>
        )}
      </Answer>
    </Card>
  );
};

/**
 * The minimum width of the category gives short labels equal room, so the arrows do not shift
 * under the finger when the label changes.
 */
const styles = StyleSheet.create({
  card: { gap: 10, marginHorizontal: 16, paddingVertical: 16, paddingHorizontal: 20 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  selector: {
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.dividerColor,
  },
  category: { alignItems: 'center', justifyContent: 'center', minWidth: 72 },
  list: { gap: 8 },
});
