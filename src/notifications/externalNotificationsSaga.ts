import {type Action, isAnyOf} from '@reduxjs/toolkit';
import {call, put, select, take, takeEvery, takeLatest, throttle} from 'typed-redux-saga';
import {initAppData, resetAppData, signalRReconnected} from '@/core/actions/appActions';
import {isBackOnline} from '@/core/actions/loginActions';
import {addNotification} from '@/core/actions/noticeActions';
import {
  acceptInviteSuccess,
  acceptReminder,
  getTotalNotificationsCountRequest,
} from '@/core/actions/notificationActions';
import {initSessionFailed, initSessionSuccess} from '@/core/actions/sessionActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {openSessionIdSelector} from '@/core/selectors/sessionSelectors';
import {askService} from '@/core/store/askService';
import type {RootState} from '@/core/store/rootReducer';
import {guarded} from '@/core/store/workflows';
import {ExternalTriggerTypes} from '@/core/triggers/externalTriggerTypes';
import {createDestinationHandler} from '@/session/destinations/createDestinationHandler';
import type {Target} from '@/session/destinations/destinationTypes';
import {tellFormIsMissing} from '@/session/destinations/goToSelectedAnswer';
import {showAnswer} from '@/session/destinations/insideSession';
import {triggerDestinations} from '@/session/destinations/triggerDestinations';
import * as actions from './externalNotificationsActions';
import type {ExternalNotification} from './records/externalNotification';

/** One piece of news is told in several events at once, and news come in bursts. */
const PAUSE = 1000;

/** The user is done with a notification, and the service knows. */
const isDone = isAnyOf(
  actions.acceptExternalNotificationSuccess,
  actions.removeExternalNotificationSuccess,
  actions.markAsViewedSuccess,
  actions.ignoreInviteSuccess,
);

function* getNotificationsCount() {
  yield* put(getTotalNotificationsCountRequest());
}

function* onNews() {
  yield* put(actions.reloadNotifications());
  yield* getNotificationsCount();
}

function* onRemoveExternalNotification({
  payload: {notificationId, request, onRemove, isSilent},
}: ReturnType<typeof actions.removeExternalNotification>) {
  const isRemoved = (other: ExternalNotification) => other.notificationId === notificationId;
  const answer = yield* askService<unknown, unknown>(request, {match: isDone});
  // Removed before: on another device, or by an earlier press whose answer was lost.
  const wasGone = !answer.isSuccess && answer.failure.response?.status === 404;
  if (wasGone) {
    yield* getNotificationsCount();
  }
  if (answer.isSuccess || wasGone) {
    yield* call(onRemove, isRemoved);
  } else if (!isSilent) {
    yield* put(addNotification({text: "Can't remove notification. Please, try later"}));
  }
  yield* put(actions.removalEnded({notificationId, isRemoved: answer.isSuccess || wasGone}));
}

/** Without a message the opening only made way for another one, and a new privacy policy interrupts it. */
const hasFailed = (action: Action) =>
  initSessionFailed.match(action) &&
  Boolean(action.payload.message) &&
  !action.payload.isRequiredPrivacyPolicy;

function* onFollowNotification({
  payload: {contentId, leadOn, removal},
}: ReturnType<typeof actions.followNotification>) {
  yield* put(leadOn);
  const isThere = () => select((state: RootState) => openSessionIdSelector(state) === contentId);
  if (!(yield* isThere())) {
    yield* take((action: Action) => initSessionSuccess.match(action) || hasFailed(action));
  }
  if (yield* isThere()) {
    yield* put(removal);
  }
}

/** A reminder has done its work when the user is where it leads, and no sooner. */
function* showReminder(target: Target) {
  yield* showAnswer(target);
  const reminder = target.payload as ReturnType<typeof acceptReminder>['payload'];
  const {isSuccess} = yield* askService(
    actions.removeExternalNotificationRequest(reminder),
    actions.removeExternalNotificationSuccess,
  );
  if (isSuccess) {
    yield* put(actions.notificationsChanged());
  }
}

const onAcceptReminder = createDestinationHandler({
  id: 'ContentId',
  offline: 'refuseOthers',
  leave: 'askForOther',
  inside: showReminder,
  *failed() {
    yield* tellFormIsMissing();
    yield* call(navigateToRoute, routes.App, {screen: routes.AppOutsideSession});
  },
});

/** A notification leads to the same place as the push that told of it. */
const goAsPush = (type: keyof typeof triggerDestinations) =>
  guarded(createDestinationHandler(triggerDestinations[type]));

/** Keeps the number of waiting notifications up to date, and opens what they are about. */
export function* externalNotificationsSaga() {
  yield* takeLatest(initAppData, getNotificationsCount);
  // The hub doesn't repeat what came while the phone was offline.
  yield* takeLatest(isBackOnline, getNotificationsCount);
  yield* takeEvery(isDone, getNotificationsCount);
  yield* throttle(
    PAUSE,
    [actions.notificationsChanged, acceptInviteSuccess, signalRReconnected],
    onNews,
  );
  yield* takeEvery(actions.removeExternalNotification, guarded(onRemoveExternalNotification));
  yield* takeLatest(
    [actions.followNotification, resetAppData],
    guarded(function* (action: Action) {
      if (actions.followNotification.match(action)) {
        yield* onFollowNotification(action);
      }
    }),
  );
  yield* takeLatest(
    actions.openApprovedOrRejectedAnswer,
    goAsPush(ExternalTriggerTypes.ApproveOrRejectAnswer),
  );
  yield* takeLatest(actions.openChat, goAsPush(ExternalTriggerTypes.PrivateChatMessage));
  yield* takeLatest(actions.openAlertHostNotification, goAsPush(ExternalTriggerTypes.OpenSession));
  yield* takeLatest(acceptReminder, guarded(onAcceptReminder));
}
