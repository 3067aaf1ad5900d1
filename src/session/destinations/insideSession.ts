import {call, put, select} from 'typed-redux-saga';
import {selectChatRoom} from '@/core/actions/chatActions';
import {addNotification} from '@/core/actions/noticeActions';
import {toWholeNumber} from '@/core/api/outsideValues';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {ChatTopic, publicChatRoomId} from '@/core/records/chatTopics';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import type {Target} from './destinationTypes';
import {goToSelectedAnswer} from './goToSelectedAnswer';

/** "3,7" names two tabs. */
const toTabIds = (tabs: unknown) =>
  typeof tabs === 'string' ? tabs.split(',').flatMap(tab => toWholeNumber(tab.trim()) ?? []) : [];

export function* showAnswer({payload}: Target) {
  const formId = toWholeNumber(payload.ContentFormId);
  yield* goToSelectedAnswer(
    formId,
    toTabIds(payload.SelectedTabs),
    toWholeNumber(payload.ControlId),
  );
}

export function* tellFormCantOpen() {
  yield* put(addNotification({text: `Can't open ${yield* select(formWordSelector)}`}));
  yield* call(navigateToRoute, routes.App, {screen: routes.AppOutsideSession});
}

/** The room of a message to everybody, or the one that the user shares with the other person. */
const getChatRoomId = (payload: Target['payload'], currentUserId?: number) => {
  const senderId = toWholeNumber(payload.UserId);
  const receiverId = toWholeNumber(payload.ReceiverId);
  const otherId = senderId === currentUserId ? receiverId : senderId;
  return (receiverId && otherId) || publicChatRoomId;
};

export function* showMessage({payload}: Target) {
  const topic = toWholeNumber(payload.TopicType);
  if (topic === ChatTopic.Page) {
    const pageId = toWholeNumber(payload.TopicId);
    const params = {screen: routes.DiscussPage, initial: false, params: {pageId}};
    yield* call(navigateToRoute, routes.Pages, params);
  } else if (topic === ChatTopic.Answer) {
    yield* call(navigateToRoute, routes.Forms);
  } else {
    const currentUserId = yield* select(currentUserIdSelector);
    yield* put(selectChatRoom(getChatRoomId(payload, currentUserId)));
    yield* call(navigateToRoute, routes.Chat);
  }
}
