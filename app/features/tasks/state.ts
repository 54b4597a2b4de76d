/*
 * Holds the task lists, counts, submissions and write results in one slice, and makes the actions
 * that load or change them. An action made with `askGateway` is matched by its type to a row of
 * `requests`, whose `data` names the state field for the answer. Writes share a list of reads that
 * they outdate. Some also have a `findArrived`, which looks on the server for a write that may
 * have arrived although its answer did not. Completing a task is the one write with its own
 * sequence of calls, in `complete`.
 */
import { findMessage } from '@/components/recipients/findMessage';
import { AppConstants } from '@/core/constants';
import { done, taskSortBy } from '@/core/constants/shared';
import { getVisitAtHand } from '@/core/session';
import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import { askGateway, type Sent } from '@/network/request';
import { callServer } from '@/network/restService';
import { lookFor, tryFor } from '@/network/tryFor';
import { listed, tellNothing } from '@/state/arrivals';
import { getFormId } from '@/state/drafts';
import type { SentWrite } from '@/state/formActions';
import { type RequestFields, requestFields, writesOf } from '@/state/requests';
import { saying } from '@/state/sendOnce';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import type * as Tasks from './records';

/**
 * Gives the answer type for each state field that a request fills. `requestFields` takes its start
 * values by the same keys, so a new field is needed here, in `initial` and as `data` in
 * `requests`.
 */
interface Answers {
  quickViewData: Tasks.Task[];
  taskCountData: Tasks.TaskCounts;
  categoryData: { categories?: Tasks.Category[] };
  getTaskSubmissionData: Tasks.Submission;
  /** The people of a store that is being visited. */
  storeGdmData: Tasks.StaffMember[];

  taskCreatedData: Tasks.Task;
  storeVisitTaskData: object;
  editTaskData: object;
  taskDeleteData: object;
  postTaskData: object;
}

export type SortEntry = (typeof taskSortBy.sortByData)[number];

interface TaskManagerState extends RequestFields<Answers> {
  /** The tasks of all pages loaded so far. */
  availableTaskList: Tasks.Task[];
  availableTaskListData: Tasks.TaskPage;
  availableTaskListError: object;
  isAvailableTaskListLoading: boolean;
  isAvailableTaskListLoadMore: boolean;
  selectedSortBy: SortEntry;
}

declare module '@/core/store' {
  interface AppState {
    taskManagerState: TaskManagerState;
  }
}

/**
 * Depends on the order of `sortByData`: due date first, creation date second. If the entries
 * changed places, the default order would change and a choice of due date would be sent as
 * `createdDateTime`.
 */
const [BY_DUE_DATE, BY_CREATION_DATE] = taskSortBy.sortByData;

const initial: TaskManagerState = {
  ...requestFields<Answers>({
    quickViewData: [],
    taskCountData: {},
    categoryData: {},
    getTaskSubmissionData: {},
    storeGdmData: [],
    taskCreatedData: {},
    storeVisitTaskData: {},
    editTaskData: {},
    taskDeleteData: {},
    postTaskData: {},
  }),
  availableTaskList: [],
  availableTaskListData: {},
  availableTaskListError: {},
  isAvailableTaskListLoading: false,
  isAvailableTaskListLoadMore: false,
  selectedSortBy: BY_CREATION_DATE,
};

type Name = keyof TaskManagerState & string;

/**
 * Creating, editing, deleting or completing a task can change the lists, the counts and the
 * submission, so the writes below share this list. A new read of task data belongs here too.
 */
const write = writesOf<TaskManagerState>({
  outdates: ['quickViewData', 'availableTaskListData', 'taskCountData', 'getTaskSubmissionData'],
});

/** For requests that create a task. */
const creation = (type: string, data: Name) =>
  write(type, data, {
    called: 'taskLabel',
    findArrived: findCreated,
    recordId: 'notificationId',
  });

/** A weekly task has many of the same title, and the server may list the oldest first. */
const MOST_ALIKE = 100;

/**
 * Returns its answer to the caller instead of dispatching it. It asks for page 0 only, with up to
 * `MOST_ALIKE` tasks; `total` lets the caller see whether that page holds the complete list.
 */
const findAlike = async (listType: ListType, searchText: string) => {
  const all = { sortBy: BY_CREATION_DATE, taskStatus: '', isCritical: '' } as const;
  const ask = fetchAvailableTaskList(0, { listType, searchText, ...all }, MOST_ALIKE);
  const page = await callServer<Sent<Tasks.TaskPage> | null>(ask);
  return { tasks: listed(page?.content), total: page?.totalElements };
};

/** Without seconds and zone, which the server may write in another way. */
const toMinute = (time?: string) => time?.slice(0, 16);

/**
 * Looks for a task that was sent in the list of created tasks, or of received ones if it was for
 * oneself.
 */
const findCreated = async (write: SentWrite) => {
  const { message, taskCategory, assignees, sender } = write.requestParams.data as Tasks.VisitTask;
  const isForSelf = assignees.length === 1 && assignees[0].recipientId === sender.senderId;
  const { tasks } = await findAlike(isForSelf ? 'received' : 'created', message.title);
  // The title was just a search text, so the other fields must agree as well. A missing
  // `isCritical` counts as false. Due times are compared by their first 16 characters:
  // 2025-03-07T15:05:00 and 2025-03-07T15:05:00.000 both become 2025-03-07T15:05. The recipients
  // are left to `findMessage`.
  const isSame = (task: Tasks.Task) =>
    task.taskCategory === taskCategory &&
    Boolean(task.message?.isCritical) === message.isCritical &&
    toMinute(task.message?.dueDateTime) === toMinute(message.dueDateTime);
  return findMessage(tasks.filter(isSame), write, assignees);
};

/** Deleted tasks are no longer in the list of created ones. An empty list may as well be a fault. */
const findDeleted = async ({ taskId }: SentWrite) => {
  const { tasks, total } = await findAlike('created', '');
  // A task that is still listed has not been deleted.
  if (tasks.some(({ notificationId }) => notificationId === taskId)) return undefined;
  // Absence proves a deletion only if the page is the whole list. With 40 tasks of a total of 40
  // the missing one is gone; with 100 of 130 it may be on a later page, so nothing is claimed.
  return tasks.length > 0 && tasks.length === total ? { taskId } : tellNothing();
};

/** People wait for this look at the task before they complete it. */
const LOOK_MS = 3000;

/** Looks for the employee's submission of a task. */
const findSubmission = async ({ assignmentId, requestParams }: AppAction) => {
  const { messageDetail, proofs } = requestParams.data as Tasks.SubmissionBody;
  const held = await callServer<Sent<Tasks.Submission>>(fetchSubmittedTask(assignmentId));
  // Equal text and an equal number of files make it the same submission; the files themselves are
  // not compared.
  const isSame =
    held?.messageDetail === messageDetail && asList(held.proofs).length === proofs.length;
  return isSame ? held : undefined;
};

/**
 * Sends the submission, then marks the task as done. A second submission would replace the first, which
 * may have come from another phone.
 */
const complete = async (action: AppAction) => {
  const { taskId, assignmentId } = action;
  const ask = askGateway('GET_TASK_DETAILS', { variables: { taskId } });
  const task = await lookFor<Sent<Tasks.Task>>(LOOK_MS, ask);
  // If the look brings no task, `own` is undefined and the submission is sent as usual, so this
  // check cannot hold up a completion for lack of an answer.
  const own = asList(task?.recipients).find((one) => one.assignmentId === assignmentId);
  if (own?.acknowledgement === done) {
    // Its answer may have been lost.
    const sent = await tryFor(findSubmission(action), LOOK_MS);
    // The submission on the server equals this one, so an earlier attempt got through and the
    // repeat ends as a success. Otherwise the error is thrown before anything is posted, and the
    // existing submission stays.
    if (sent) return sent;
    throw saying(getText('taskIsDone'));
  }
  const answer = await callServer(action);
  // The order matters: an assignment is marked as done only after its submission has brought a
  // non-empty answer. Marking first could leave a finished task without a submission.
  if (!isEmpty(answer)) await callServer(markTaskDone(assignmentId));
  return answer;
};

const findCompletion = async (write: SentWrite) => {
  // Finishes what `complete` may have left half done. It can stop between its two calls, with the
  // submission stored but the assignment still open, so a submission found here is marked as done
  // again. Without a match nothing is marked.
  const sent = await findSubmission(write);
  if (sent) await callServer(markTaskDone(write.assignmentId));
  return sent;
};

/**
 * `POST_TASK` spreads the shared write and adds `ask`, so that `complete` runs in place of a
 * single call. The paged row names two loaders, one for the list and one for loading more.
 */
export const taskManager = defineSlice<TaskManagerState>({
  name: 'taskManagerState',
  initial,
  omitsNulls: true,
  requests: [
    { type: 'HOME_QUICK_VIEW', data: 'quickViewData', empty: [] },
    { type: 'GET_TASK_COUNT', data: 'taskCountData', empty: {} },
    { type: 'FETCH_CATEGORY_LIST', data: 'categoryData', empty: {} },
    { type: 'GET_SUBMISSION', data: 'getTaskSubmissionData', empty: {} },
    { type: 'FETCH_GDM_DATA', data: 'storeGdmData', empty: [] },
    {
      type: 'FETCH_AVAILABLE_TASK_LIST',
      data: 'availableTaskListData',
      loader: 'isAvailableTaskListLoading',
      empty: {},
      pages: {
        list: 'availableTaskList',
        more: 'isAvailableTaskListLoadMore',
        entries: 'content',
        id: 'notificationId',
      },
    },
    creation('CREATE_TASK', 'taskCreatedData'),
    creation('GET_STORE_BEAT_TASKS', 'storeVisitTaskData'),
    write('EDIT_TASK', 'editTaskData'),
    write('DELETE_TASK', 'taskDeleteData', { called: 'deleteTitle', findArrived: findDeleted }),
    {
      ...write('POST_TASK', 'postTaskData'),
      called: 'completeTask',
      ask: complete,
      findArrived: findCompletion,
    },
  ],
  on: { SET_SELECTED_SORT: (_, { payload }) => ({ selectedSortBy: payload }) },
});

export const setSelectedSortBy = setter<SortEntry>('SET_SELECTED_SORT');

const { OVERDUE, NEW } = AppConstants.TASK_MANAGEMENT.REQ_TYPE;
export type QuickViewType = typeof OVERDUE | typeof NEW;

/** Tasks that one has received, or has given to others. */
export type ListType = 'received' | 'created';

/**
 * Apart from `sortBy`, these fields go into the request variables under their own names, so
 * renaming one here changes what the server is asked.
 */
export interface TaskFilter {
  listType: ListType;
  searchText: string;
  sortBy: SortEntry;
  taskStatus: 'UNREAD' | 'DONE' | '';
  isCritical: true | '';
}

const PAGE_SIZE = 5;

export const fetchHomeQuickViewData = (type: QuickViewType) =>
  askGateway('HOME_QUICK_VIEW', { variables: { type } });
/**
 * Pages count from 0. `sortBy` is taken out of the filter because the server gets a field name,
 * not the entry: the due date entry becomes `dueDateTime`, another one `createdDateTime`.
 */
export const fetchAvailableTaskList = (
  pageNo: number,
  { sortBy, ...filter }: TaskFilter,
  pageSize = PAGE_SIZE,
) =>
  askGateway('FETCH_AVAILABLE_TASK_LIST', {
    variables: {
      ...filter,
      sortBy: sortBy.id === BY_DUE_DATE.id ? 'dueDateTime' : 'createdDateTime',
      pageNo,
      pageSize,
    },
  });
export const getTaskCount = (listType: ListType, searchText: string) =>
  askGateway('GET_TASK_COUNT', { variables: { listType, searchText } });
export const fetchCategoryList = () => askGateway('FETCH_CATEGORY_LIST');
export const fetchSubmittedTask = (assignmentId: string) =>
  askGateway('GET_SUBMISSION', { variables: { assignmentId } });

/** `form` is the id of the draft. */
export const createTask = (data: Tasks.NewTask, form: string) =>
  askGateway('CREATE_TASK', { data, form });
export const editTask = (taskId: string) => askGateway('EDIT_TASK', { variables: { taskId } });
/**
 * A deletion has no draft, so its form id is derived from the task id. `fields` puts `taskId` on
 * the action itself, where `findDeleted` reads it.
 */
export const deleteTask = ({ notificationId: taskId = '', message }: Tasks.Task) =>
  askGateway('DELETE_TASK', {
    variables: { taskId },
    fields: { taskId, title: message?.title },
    form: getFormId(`deletion of task ${taskId}`),
  });
/**
 * Has no row in `requests` and fills no state field; `complete` and `findCompletion` send it with
 * `callServer` as a step of their own.
 */
const markTaskDone = (assignmentId: string) =>
  askGateway('MARK_DONE', { variables: { assignmentId } });
/** Sends the submission and marks the assignment as done. */
export const submitTask = (taskId: string, data: Tasks.SubmissionBody, form: string) =>
  askGateway('POST_TASK', {
    variables: { taskId },
    data,
    fields: { taskId, assignmentId: data.assignmentId },
    form,
  });

export const fetchGdmForStore = (data: Tasks.StaffQuery) => askGateway('FETCH_GDM_DATA', { data });
/**
 * The visit is read when the action is made, not when it is sent.
 */
export const getStoreBeatTasks = (data: Tasks.VisitTask, storeId: string, form: string) =>
  askGateway('GET_STORE_BEAT_TASKS', { variables: { storeId }, data, form, of: getVisitAtHand() });
