import {all, put, select} from 'typed-redux-saga';
import {
  getContentMediaFoldersRequest,
  getContentMediaFoldersSuccess,
  getContentMediaRequest,
  getContentMediaSuccess,
} from '@/core/actions/pageActions';
import * as session from '@/core/actions/sessionActions';
import {joinContent} from '@/core/hub/sessionGroups';
import {contentSelector, isInitedSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {askService} from '@/core/store/askService';
import {toError} from '@/core/store/workflows';
import {updateFormsData} from '@/forms/list/updateFormsData';
import {checkPrivacyPolicy} from '@/prerequisites/checkAppPrerequisites';
import {
  CONTENT_ERROR_MESSAGE,
  CONTENT_ERROR_MESSAGE_OFFLINE,
  PRIVACY_POLICY_ERROR_MESSAGE,
} from '../sessionMessages';
import {isGone} from './isGone';
import type {OpenParams} from './openParams';
import {SessionException} from './SessionException';

/** Only the session that was last opened online lies whole on the phone. */
export function* isOnPhone({contentId}: OpenParams) {
  const kept = yield* select(contentSelector);
  return (yield* select(isInitedSelector)) && kept?.contentId === contentId;
}

export function* loadFromPhone(params: OpenParams) {
  if (!(yield* isOnPhone(params))) {
    throw new SessionException(CONTENT_ERROR_MESSAGE_OFFLINE);
  }
  yield* updateFormsData();
}

/** Gives what failed. The record first: the others are about a session that may not be there. All go out at once. */
function* askForContent(contentId: number) {
  const sessionId = contentId;
  const answers = yield* all([
    askService(
      session.getContentRequest({sessionId, openSession: true}),
      session.getContentSuccess,
    ),
    askService(getContentMediaRequest({contentId}), getContentMediaSuccess),
    askService(getContentMediaFoldersRequest({contentId}), getContentMediaFoldersSuccess),
    askService(
      session.getUserSessionPermissionsLevelRequest({sessionId}),
      session.getUserSessionPermissionsLevelSuccess,
    ),
    askService(
      session.getContentReviewStatusRequest({contentId}),
      session.getContentReviewStatusSuccess,
    ),
  ]);
  return answers.flatMap(answer => (answer.isSuccess ? [] : answer.failure));
}

function* join(contentId: number) {
  const userId = yield* select(currentUserIdSelector);
  if (userId !== undefined) {
    yield* joinContent(contentId, userId);
  }
}

function* checkPolicy({skipPrivacyPolicy}: OpenParams) {
  if (!skipPrivacyPolicy && (yield* checkPrivacyPolicy())) {
    throw new SessionException(PRIVACY_POLICY_ERROR_MESSAGE, 'newPolicy');
  }
}

/** Given, not thrown: when the session's record doesn't come either, the user is told only that. */
function* getFormsFailure() {
  try {
    yield* updateFormsData();
    return undefined;
  } catch (failure) {
    return toError(failure);
  }
}

/**
 * Loads all that a session opens with, and joins those who have it open. All at once: over a slow network
 * each further step would let the user wait anew, and others do much meanwhile.
 */
export function* loadFromService(params: OpenParams) {
  const {contentId, contentName} = params;
  yield* put(session.setContentInfo({contentId, name: contentName}));
  const {failures, formsFailure} = yield* all({
    policy: checkPolicy(params),
    join: join(contentId),
    failures: askForContent(contentId),
    formsFailure: getFormsFailure(),
  });
  if (failures.length > 0) {
    throw new SessionException(CONTENT_ERROR_MESSAGE, failures.some(isGone) ? 'gone' : undefined);
  }
  if (formsFailure) {
    throw formsFailure;
  }
}
