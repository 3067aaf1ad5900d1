import {put, takeEvery} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {removeContentUserSignalr} from '@/core/actions/userActions';
import {guarded} from '@/core/store/workflows';

function* tellThatUserLeft() {
  yield* put(addNotification({text: 'User has left'}));
}

export function* contentUsersSaga() {
  yield* takeEvery(removeContentUserSignalr, guarded(tellThatUserLeft));
}
