import {call, put, takeLatest} from 'typed-redux-saga';
import {initAppData} from '@/core/actions/appActions';
import {
  acceptReminder,
  getTotalNotificationsCountRequest,
} from '@/core/actions/notificationActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {guarded} from '@/core/store/workflows';
import {createDestinationHandler} from '@/session/destinations/createDestinationHandler';
import {tellFormIsMissing} from '@/session/destinations/goToSelectedAnswer';
import {showAnswer} from '@/session/destinations/insideSession';

function* getNotificationsCount() {
  yield* put(getTotalNotificationsCountRequest());
}

/** Leads to the question that the user is reminded of. */
const onAcceptReminder = createDestinationHandler({
  id: 'ContentId',
  offline: 'refuseOthers',
  leave: 'askForOther',
  inside: showAnswer,
  *failed() {
    yield* tellFormIsMissing();
    yield* call(navigateToRoute, routes.App, {screen: routes.AppOutsideSession});
  },
});

/** Keeps the number of waiting notifications up to date, and opens what they are about. */
export function* externalNotificationsSaga() {
  yield* takeLatest(initAppData, getNotificationsCount);
  yield* takeLatest(acceptReminder, guarded(onAcceptReminder));
}
