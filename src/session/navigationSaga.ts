import {call, takeEvery} from 'typed-redux-saga';
import {navigateToSession} from '@/core/actions/sessionActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {guarded} from '@/core/store/workflows';
import {createDestinationHandler} from './destinations/createDestinationHandler';

/** Leads to a screen inside a session, which is opened first unless it is open. */
function* onNavigateToSession(action: ReturnType<typeof navigateToSession>) {
  const {route, routeParams} = action.payload;
  yield* createDestinationHandler({
    id: 'contentId',
    offline: 'refuseInNotice',
    leave: 'askForOther',
    *inside() {
      yield* call(navigateToRoute, route, routeParams);
    },
  })(action);
}

export function* navigationSaga() {
  yield* takeEvery(navigateToSession, guarded(onNavigateToSession));
}
