/*
 * Shows a task as a card with its time line, details that unfold, and buttons that fit its state.
 * The selected filter and the kind of list decide what appears, since the same task is shown
 * differently to its recipient and its creator. The card is memoized and renders again for new
 * props or changes in its own hooks, so an altered task must arrive as a new object.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { Touchable } from '@/components/Touchable';
import { useAtTime } from '@/components/useClock';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images, looks, readable } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { convertISODate, getTimeDifference, OVERDUE_BY, showDateTime } from '../dates';
import { isDone, showAssignerName } from '../people';
import type { Task } from '../records';
import { getTaskButtons } from '../taskButtons';
import { useFold } from '../useFold';
import { CLOSED } from './chips';

interface Props {
  /**
   * Passed on whole to the task screen when the card is opened.
   */
  cardData: Task;
  /** The index of the selected status filter. */
  selectedTab: number;
  /** True in the list of created tasks. */
  isFromOthers: boolean;
}

/** The completion time or the remaining time. */
const TimeLine = ({ cardData, selectedTab, isFromOthers }: Props) => {
  const { message, recipients = [] } = cardData;
  // Only the first recipient counts here, and there may be none.
  const [first] = recipients;
  // This must be a string even without a due time, because its beginning is examined below.
  const left = useAtTime(() => getTimeDifference(message?.dueDateTime));
  // In the list of created tasks, the closed filter is enough. A received task must also be done
  // by its recipient; otherwise the line still shows the remaining time under that filter.
  const isClosed = selectedTab === CLOSED.id && (isFromOthers || (first && isDone(first)));
  const { timer, blueTimer, greenTick } = Images.taskmanager;
  // Overdue is recognised by the beginning of the text, so the wording from getTimeDifference and
  // OVERDUE_BY have to stay in step.
  const isUrgent = message?.isCritical || left.startsWith(OVERDUE_BY);
  const open = isUrgent
    ? { icon: timer, color: colors.teracottaRed, text: left }
    : { icon: blueTimer, color: colors.themeColor, text: left };
  // A closed task without a closing time keeps the green icon but gets an empty text.
  const { icon, color, text } = isClosed
    ? {
        icon: greenTick,
        color: colors.turtleGreen,
        text: first?.closedDateTime ? convertISODate(first.closedDateTime, true) : '',
      }
    : open;
  return (
    <>
      <Image source={icon} style={styles.icon} />
      <CText look="strong" testID="taskTime" color={readable(color)} textMessage={text} />
    </>
  );
};

/** A task in a list with its buttons. */
export const TaskListCard = memo((props: Props) => {
  const { cardData, selectedTab, isFromOthers } = props;
  const { message, createdDateTime, taskCategory, recipients = [] } = cardData;
  // Each card starts folded and remembers its state by itself; the arrow that toggles it is placed
  // in the markup below.
  const [isOpen, arrow] = useFold(false);
  // Unlike the value of the same name in TimeLine, this depends on the filter alone. A received
  // task that is not done can thus show its remaining time and still offer nothing but the view
  // button.
  const isClosed = selectedTab === CLOSED.id;

  // Used both by the text area and by the view button. Here isFromHome is true for every received
  // task, not just for those opened on the home screen, and the recipient is passed only for
  // these.
  const view = () =>
    navigate(NAVIGATION.VIEW_TASK, {
      requestData: cardData,
      isFromHome: !isFromOthers,
      selectedTab,
      recipient: isFromOthers ? undefined : recipients[0],
    });

  // The labels of the details serve as keys, so they must differ from each other. A missing
  // category becomes "NA", while no attachments in an empty list are shown as "0". The buttons of
  // a task that is not closed come from getTaskButtons, which is told whether the task was
  // received.
  return (
    <View style={styles.entry}>
      <CText look="caption" textMessage={convertISODate(createdDateTime)} />
      <Card testID="taskCard" style={styles.card}>
        <View style={styles.row}>
          <Touchable testID="openTask" onPress={view} style={styles.content}>
            <CText look="subtitle" textMessage={message?.title} numberOfLines={1} />
            <View style={styles.line}>
              <TimeLine {...props} />
              <View style={styles.divider} />
              <CText look="hint" numberOfLines={1} style={styles.assigner}>
                {`${getText(isFromOthers ? 'forRecipient' : 'byAsignee')} `}
                <Text style={looks.strong}>{showAssignerName(cardData, isFromOthers)}</Text>
              </CText>
            </View>
          </Touchable>
          {arrow}
        </View>
        {isOpen ? (
          <View style={styles.details}>
            {[
              [getText('taskId'), recipients[0]?.assignmentId],
              [getText('dueOn'), showDateTime(message?.dueDateTime)],
              [getText('categoryText'), taskCategory ?? 'NA'],
              [getText('attachment'), message?.attachments?.length.toString()],
            ].map(([label = '', value]) => (
              <LabelledValue key={label} small label={label} value={value} style={styles.detail} />
            ))}
          </View>
        ) : null}
        <CardButtons
          buttons={
            isClosed
              ? [{ testID: 'viewBtn', text: getText('view'), onPress: view, isOutLined: true }]
              : getTaskButtons(cardData, !isFromOthers)
          }
        />
      </Card>
    </View>
  );
});

/**
 * Two details of 50% fill a row exactly. The space between them is therefore padding inside that
 * width; a column gap would exceed 100% and wrap each detail onto its own row.
 */
const styles = StyleSheet.create({
  entry: { gap: 6, marginTop: 14 },
  card: { gap: 12, padding: 14 },
  row: { flexDirection: 'row', alignItems: 'center', marginRight: -10 },
  content: { flex: 1, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: fontScaling(16), height: fontScaling(16) },
  divider: { width: 1, height: 14, marginHorizontal: 2, backgroundColor: colors.grayColor },
  assigner: { flex: 1 },
  details: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
  detail: { width: '50%', paddingRight: 8 },
});
