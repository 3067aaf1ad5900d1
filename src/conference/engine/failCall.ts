import {put} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {closeSessionRequest} from '@/core/actions/sessionActions';

export const CONNECTION_FAILED_MESSAGE = "Can't connect to the video call. Please try later";
export const CONFERENCE_FAILED_MESSAGE = "Can't join the video call. Please try later";
export const CONFERENCE_ERROR_MESSAGE = 'The video call is unavailable. Please try later';

/** The session closes with its call. */
export function* failCall(text: string) {
  yield* put(addNotification({text, duration: 5000}));
  yield* put(closeSessionRequest());
}
