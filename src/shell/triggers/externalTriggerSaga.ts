import {takeLatest} from 'typed-redux-saga';
import {callExternalTriggerHandler} from '@/core/actions/appActions';
import {guarded} from '@/core/store/workflows';
import {externalTriggerHandler} from './externalTriggerHandler';

export function* externalTriggerSaga() {
  yield* takeLatest(
    callExternalTriggerHandler,
    guarded(({payload}) => externalTriggerHandler(payload)),
  );
}
