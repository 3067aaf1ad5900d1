import {buffers} from 'redux-saga';
import {actionChannel, call, cancel, delay, flush, fork, put, take} from 'typed-redux-saga';
import {initAppData, signalRReconnected} from '@/core/actions/appActions';
import {isBackOnline} from '@/core/actions/loginActions';
import {initSessionFailed} from '@/core/actions/sessionActions';
import {untilShown} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {guarded, putAndWait} from '@/core/store/workflows';
import * as actions from '../state/sessionsActions';

/** News come in bursts; so long the next ones gather, and are fetched together. */
const PAUSE = 3000;

/**
 * The hub doesn't repeat what others did while the connection was lost. A start loads the list anyway.
 * A session that doesn't open may have been deleted, or is no longer shared with the user.
 */
const isNews = (action: {type: string}) =>
  actions.sessionsNews.match(action) ||
  initSessionFailed.match(action) ||
  signalRReconnected.match(action) ||
  isBackOnline(action);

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
  const news = yield* actionChannel(isNews, buffers.sliding(1));
  try {
    while (true) {
      yield* take(news);
      // A long list costs a field phone megabytes: it is fetched for somebody who looks at it.
      yield* call(untilShown, routes.Sessions);
      // One list holds all that was told until now.
      yield* flush(news);
      const start = Date.now();
      yield* reloadQuietly();
      // Over a poor network one list after the other would leave the line to nothing else.
      yield* delay(Math.max(PAUSE, Date.now() - start));
    }
  } finally {
    news.close();
  }
}

/** Shows what others create, share and rename. */
export function* liveSessionsSaga() {
  // After a start in chosen offline mode no `initAppData` comes, only `reconnectSuccess`.
  let follower = yield* fork(guarded(followNews));
  while (true) {
    yield* take(initAppData);
    yield* cancel(follower);
    follower = yield* fork(guarded(followNews));
  }
}
