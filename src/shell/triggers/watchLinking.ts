import {buffers, eventChannel} from 'redux-saga';
import {call, put, take} from 'typed-redux-saga';
import {openLink} from '@/core/actions/loginActions';
import {links} from '@/platform/links';
import {isSignInReturn} from './isSignInReturn';

const createLinkChannel = () => eventChannel<string>(links.onLink, buffers.expanding());

/** Links that reach the running app. */
export function* watchLinking() {
  const channel = yield* call(createLinkChannel);
  try {
    while (true) {
      const url = yield* take(channel);
      if (!isSignInReturn(url)) {
        yield* put(openLink({url}));
      }
    }
  } finally {
    channel.close();
  }
}
