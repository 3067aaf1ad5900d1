import {
  all,
  call,
  cancel,
  delay,
  fork,
  put,
  race,
  type SagaGenerator,
  select,
  take,
  takeEvery,
  takeLatest,
} from 'typed-redux-saga';
import {markMessageAsRead, selectChatRoom} from '@/core/actions/chatActions';
import {addNotification} from '@/core/actions/noticeActions';
import {
  closeSessionRequest,
  discardWaitingWork,
  initSessionDetails,
  resetCurrentContent,
  updateSessionDetails,
} from '@/core/actions/sessionActions';
import {changeContentUserSessionRoleSignalr} from '@/core/actions/userActions';
import {createPauses} from '@/core/api/pauses';
import {REVIEWER_ACCESS_RESTRICTED_MESSAGE} from '@/core/messages';
import {SessionUserRole} from '@/core/permissions/roles';
import {ChatTopic} from '@/core/records/chatTopics';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {askService} from '@/core/store/askService';
import type {RootState} from '@/core/store/rootReducer';
import {saveState} from '@/core/store/saveState';
import {guarded, type Workflow} from '@/core/store/workflows';
import {files} from '@/platform/files';
import {listRecordings, recordingsFolder} from './input/recordings';
import * as chat from './state/chatActions';
import {messagesTake} from './state/chatMessage';
import {getChatRoomId} from './state/chatRoom';
import {
  chatRoomMessagesSelector,
  chatRoomsSelector,
  selectedChatRoomIdSelector,
} from './state/chatSelectors';

/** Offline nothing is asked for: it counts as loaded until the return brings everything anew. */
function* loadPage(contentId: number, chatRoomId: number, messagesSkip: number) {
  if (yield* select(isOfflineModeSelector)) {
    return true;
  }
  const request = chat.getChatMessagesByContentIdRequest({
    contentId,
    topicId: contentId,
    topicType: ChatTopic.Session,
    chatRoomId,
    messagesSkip,
    messagesTake,
  });
  const {isSuccess} = yield* askService(request, chat.getChatMessagesByContentIdSuccess);
  return isSuccess;
}

/** For the newest messages. A page of older ones that failed is asked for again by the next scroll. */
function* untilLoaded(load: Workflow) {
  const pauses = createPauses();
  while (!(yield* call(load))) {
    yield* delay(pauses.next());
  }
}

const whileOpen = (load: Workflow) =>
  race({
    isLoaded: call(untilLoaded, load),
    isClosed: take([closeSessionRequest, resetCurrentContent]),
  });

/**
 * Tells the service what was read on this phone, before it is asked for the numbers of unread messages. False
 * without a network. After the last try the rooms load, whatever the service has answered.
 */
function* tellReadMessages(triesLeft = 3): SagaGenerator<boolean> {
  const rooms = yield* select(chatRoomsSelector);
  const answers = yield* all(
    rooms
      .flatMap(({untoldReadMessageId}) => untoldReadMessageId ?? [])
      .map(messageId =>
        askService(chat.markMessageAsReadRequest({messageId}), chat.markMessageAsReadSuccess),
      ),
  );
  const statuses = answers.map(answer =>
    answer.isSuccess ? 200 : answer.failure.response?.status,
  );
  if (statuses.every(status => status && status < 500) || triesLeft <= 1) {
    return statuses.every(Boolean);
  }
  if (!statuses.every(Boolean)) {
    return false;
  }
  yield* delay(createPauses().next());
  return yield* tellReadMessages(triesLeft - 1);
}

function* loadRooms(contentId: number): SagaGenerator<boolean> {
  if (!(yield* tellReadMessages())) {
    return false;
  }
  const news = yield* fork(function* () {
    yield* take(chat.addUnreadMessage);
  });
  const {isSuccess} = yield* askService(
    chat.getChatRoomsRequest({contentId}),
    chat.getChatRoomsSuccess,
  );
  // What came while the counts were on their way may be missing in them.
  const isComplete = news.isRunning();
  yield* cancel(news);
  return isSuccess && (isComplete || (yield* loadRooms(contentId)));
}

function* onSessionDetails() {
  const content = yield* select(contentSelector);
  if (!content) {
    return;
  }
  const {contentId} = content;
  yield* put(chat.resetChatRoomsMessages({shownRoomId: yield* select(selectedChatRoomIdSelector)}));
  yield* whileOpen(function* () {
    const shownRoomId = yield* select(selectedChatRoomIdSelector);
    const answers = yield* all([loadRooms(contentId), loadPage(contentId, shownRoomId, 0)]);
    yield* put(chat.chatInited());
    return answers.every(Boolean);
  });
}

function* onGetNextMessages({payload}: ReturnType<typeof chat.getNextMessages>) {
  const {contentId, chatRoomId, notSkipMessages} = payload;
  // Over a slow network a message can be sent long after its user has gone on to another session.
  if ((yield* select(contentSelector))?.contentId === contentId) {
    const held = yield* select(chatRoomMessagesSelector(chatRoomId));
    yield* loadPage(contentId, chatRoomId, notSkipMessages ? 0 : held.length);
  }
}

/** There is no private room with a Reviewer. */
function* tellOfReviewer(userId: number) {
  const people = yield* select(currentContentUsersSelector);
  if (people.some(({Id, Role}) => Id === userId && Role === SessionUserRole.Reviewer)) {
    yield* put(addNotification({text: REVIEWER_ACCESS_RESTRICTED_MESSAGE}));
  }
}

function* onRoleChange({payload}: ReturnType<typeof changeContentUserSessionRoleSignalr>) {
  if (payload.userId === (yield* select(selectedChatRoomIdSelector))) {
    yield* tellOfReviewer(payload.userId);
  }
}

function* onSelectChatRoom({payload: chatRoomId}: ReturnType<typeof selectChatRoom>) {
  yield* tellOfReviewer(chatRoomId);
  const content = yield* select(contentSelector);
  const held = yield* select(chatRoomMessagesSelector(chatRoomId));
  if (content && held.length === 0) {
    yield* whileOpen(() => loadPage(content.contentId, chatRoomId, 0));
  }
}

/** The room in which something was said last stands first. */
function* onAddMessage({payload: {message}}: ReturnType<typeof chat.addMessage>) {
  if (message.ReceiverId) {
    const chatRoomId = getChatRoomId(message, yield* select(currentUserIdSelector));
    yield* put(chat.updateChatRoom({chatRoomId, lastMessageDate: message.CreatedOn}));
  }
}

function* onMarkMessageAsRead({payload}: ReturnType<typeof markMessageAsRead>) {
  const {lastReadMessageId, chatRoomId} = payload;
  if (lastReadMessageId) {
    yield* put(chat.markMessageAsReadRequest({messageId: lastReadMessageId}));
    yield* put(chat.updateChatRoom({lastReadMessageId, chatRoomId}));
  }
}

function* onResetContent() {
  yield* put(chat.resetChat());
}

/** Deletes the recordings that the user has discarded. Those that still wait, also other users', stay. */
function* onDiscardWaitingWork() {
  const names = yield* call(listRecordings);
  // An app that couldn't read its stored state doesn't know what waits.
  if (names.length === 0 || !(yield* call(saveState))) {
    return;
  }
  const waiting = JSON.stringify(yield* select((state: RootState) => state.unsentMessages));
  for (const name of names.filter(one => !waiting.includes(one))) {
    yield* call(files.remove, `${recordingsFolder}/${name}`);
  }
}

/** Keeps the open session's chat in step with the service. */
export function* chatSaga() {
  yield* takeEvery(discardWaitingWork, guarded(onDiscardWaitingWork));
  yield* takeEvery(resetCurrentContent, guarded(onResetContent));
  yield* takeLatest([initSessionDetails, updateSessionDetails], guarded(onSessionDetails));
  yield* takeLatest(chat.getNextMessages, guarded(onGetNextMessages));
  yield* takeLatest(selectChatRoom, guarded(onSelectChatRoom));
  yield* takeEvery(changeContentUserSessionRoleSignalr, guarded(onRoleChange));
  yield* takeEvery(chat.addMessage, guarded(onAddMessage));
  yield* takeEvery(markMessageAsRead, guarded(onMarkMessageAsRead));
}
