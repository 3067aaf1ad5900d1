import {put} from 'typed-redux-saga';
import {
  acceptInviteRequest,
  acceptInviteSuccess,
  getTotalNotificationsCountRequest,
} from '@/core/actions/notificationActions';
import {
  acceptSession,
  type acceptSessionByContentId,
  acceptSessionByContentIdRequest,
  acceptSessionByContentIdSuccess,
  openSession,
} from '@/core/actions/sessionActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {askService} from '@/core/store/askService';
import {ACCEPT_SESSION_ERROR_MESSAGE, CONTENT_ERROR_MESSAGE} from '../sessionMessages';
import {isGone} from './isGone';
import {SessionException} from './SessionException';

export type OpenParams = ReturnType<typeof openSession>['payload'];

export function* handleAcceptSession({payload}: ReturnType<typeof acceptSession>) {
  const answer = yield* askService(acceptInviteRequest({...payload}), acceptInviteSuccess);
  // An accepted invitation no longer counts among what waits for the user.
  yield* put(getTotalNotificationsCountRequest());
  if (!answer.isSuccess) {
    throw new SessionException(ACCEPT_SESSION_ERROR_MESSAGE);
  }
  const {ContentId, ContentDescription} = answer.data;
  return {contentId: ContentId, contentName: ContentDescription};
}

export function* handleAcceptSessionByContentId({
  payload: {contentId},
}: ReturnType<typeof acceptSessionByContentId>) {
  const answer = yield* askService(
    acceptSessionByContentIdRequest({contentId}),
    acceptSessionByContentIdSuccess,
  );
  if (!answer.isSuccess) {
    throw new SessionException(
      getServiceMessage(answer.failure.error, CONTENT_ERROR_MESSAGE),
      isGone(answer.failure) ? 'gone' : undefined,
    );
  }
  return {contentId, contentName: ''};
}

export type OpenAction = ReturnType<
  typeof openSession | typeof acceptSession | typeof acceptSessionByContentId
>;

/** Which session is meant, after the user's invitation to it was accepted or the access checked. */
export function* getOpenParams(action: OpenAction) {
  const params: OpenParams = openSession.match(action)
    ? action.payload
    : acceptSession.match(action)
      ? yield* handleAcceptSession(action)
      : yield* handleAcceptSessionByContentId(action);
  return params;
}
