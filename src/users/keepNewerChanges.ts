import {type Action, isAnyOf, type UnknownAction} from '@reduxjs/toolkit';
import {put, select, take} from 'typed-redux-saga';
import {jitsiParticipantLeft} from '@/core/actions/conferenceActions';
import * as session from '@/core/actions/sessionActions';
import * as users from '@/core/actions/userActions';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {currentContentUsersReducer} from './currentContentUsersReducer';

const isList = isAnyOf(session.getContentSuccess, session.updateContentDetailsSuccess);
const isAnswer = isAnyOf(isList, session.getContentFailed, session.updateContentDetailsFailed);
const isChange = isAnyOf(
  users.addContentUser,
  users.changeContentUser,
  users.removeContentUserSignalr,
  users.changeContentUserSessionRoleSignalr,
  users.setMobileUser,
  users.updateZoom,
  users.toggleFlash,
  users.updateBatteryLevel,
  jitsiParticipantLeft,
);

/**
 * Over a slow network a list of people is old when it comes: what was told since it was asked for holds.
 * `withLateAnswers` does the same, but keeps its notes in the state, and this state is a bare array.
 */
export function* keepNewerChanges({
  payload: asked,
}: ReturnType<typeof session.getContentRequest | typeof session.updateContentDetailsRequest>) {
  const isItsAnswer = (action: Action) => isAnswer(action) && action.payload.request === asked;
  const next = (action: Action) => isChange(action) || isItsAnswer(action);
  const told: UnknownAction[] = [];
  let action: UnknownAction = yield* take(next);
  while (isChange(action)) {
    told.push(action);
    action = yield* take(next);
  }
  if (isList(action) && told.length > 0) {
    const list = yield* select(currentContentUsersSelector);
    yield* put(users.setContentUsers(told.reduce(currentContentUsersReducer, list)));
  }
}
