import {put, take, takeEvery} from 'typed-redux-saga';
import {
  getUserFailed,
  getUserRequest,
  getUserSuccess,
  updateUser,
} from '@/core/actions/loginActions';
import type {CurrentUser} from '@/core/records/currentUser';
import {guarded} from '@/core/store/workflows';

/** Over a slow network the service's record of the user can be older than what they have changed here. */
function* keepChanges() {
  let changed: CurrentUser | undefined;
  let answer = yield* take([updateUser, getUserSuccess, getUserFailed]);
  while (updateUser.match(answer)) {
    changed = answer.payload;
    answer = yield* take([updateUser, getUserSuccess, getUserFailed]);
  }
  if (changed && getUserSuccess.match(answer)) {
    const {NotificationsSettings, Signature} = changed;
    yield* put(updateUser({...answer.payload.response.data, NotificationsSettings, Signature}));
  }
}

export function* userChangesSaga() {
  yield* takeEvery(getUserRequest, guarded(keepChanges));
}
