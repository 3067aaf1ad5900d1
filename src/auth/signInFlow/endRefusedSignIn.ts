import {call, put} from 'typed-redux-saga';
import {logout} from '@/core/actions/loginActions';
import {AUTHENTICATION_SESSION_HAS_EXPIRED_MESSAGE, LOGIN_ERROR_HEADER} from '@/core/messages';
import {showAlert} from '@/platform/alert';

/** Leads to the sign-in and says why. */
export function* endRefusedSignIn(reason = AUTHENTICATION_SESSION_HAS_EXPIRED_MESSAGE) {
  yield* put(logout({isForced: true}));
  yield* call(showAlert, LOGIN_ERROR_HEADER, reason);
}
