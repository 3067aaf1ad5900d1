import {put, takeEvery} from 'typed-redux-saga';
import {setExternalTrigger} from '@/core/actions/appActions';
import {openLink} from '@/core/actions/loginActions';
import {guarded} from '@/core/store/workflows';
import {externalTriggerFactory} from '@/core/triggers/externalTriggerFactory';
import {externalTriggerHandler} from './externalTriggerHandler';
import {waitUntilReady} from './waitUntilReady';

function* onOpenLink({payload: {url}}: ReturnType<typeof openLink>) {
  const trigger = externalTriggerFactory.forUrl(url);
  if (yield* waitUntilReady()) {
    yield* put(setExternalTrigger(trigger));
    yield* externalTriggerHandler(trigger);
  }
}

export function* openLinkSaga() {
  yield* takeEvery(openLink, guarded(onOpenLink));
}
