import {buffers, eventChannel} from 'redux-saga';
import {call, delay, put, take, takeLatest} from 'typed-redux-saga';
import {signalRConnectSuccess, signalRReconnected} from '@/core/actions/appActions';
import {reconnectSuccess} from '@/core/actions/loginActions';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {untilShown} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {signalR} from '@/core/services';
import {guarded, putAndWait} from '@/core/store/workflows';
import * as actions from '../state/sessionsActions';

/** The hub says that there is something new for the user, not what: a session can be among it. */
const newsEvents = [
  signalrEvents.onNotification,
  signalrEvents.onAddNotification,
  signalrEvents.onAddMobileNotification,
];

/** News come in bursts; so long the next ones gather, and are fetched together. */
const PAUSE = 3000;

const createNews = () =>
  eventChannel<true>(emit => {
    const tell = () => emit(true);
    for (const event of newsEvents) {
      signalR.on(event, tell);
    }
    return () => {
      for (const event of newsEvents) {
        signalR.off(event, tell);
      }
    };
  }, buffers.sliding(1));

/** Without any sign of loading: the user has asked for nothing. */
function* reloadQuietly() {
  yield* put(actions.getSessionsFoldersRequest());
  yield* putAndWait(
    actions.getSessionsRequest({isRefreshing: false}),
    actions.getSessionsSuccess,
    actions.getSessionsFailed,
  );
}

function* followNews() {
  const news = yield* call(createNews);
  try {
    while (true) {
      yield* take(news);
      // A long list costs a field phone megabytes: it is fetched for somebody who looks at it.
      yield* call(untilShown, routes.Sessions);
      yield* reloadQuietly();
      yield* delay(PAUSE);
    }
  } finally {
    news.close();
  }
}

const isReturn = (action: {type: string}) =>
  signalRReconnected.match(action) ||
  // A start loads the list anyway.
  (reconnectSuccess.match(action) && !action.payload.initApp);

/** Shows what others create, share and rename; what they did meanwhile shows after a lost connection. */
export function* liveSessionsSaga() {
  yield* takeLatest(signalRConnectSuccess, guarded(followNews));
  yield* takeLatest(isReturn, guarded(reloadQuietly));
}
