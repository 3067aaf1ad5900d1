import {call, put, select, takeEvery} from 'typed-redux-saga';
import {
  attachFormToContentFailed,
  attachFormToContentSuccess,
  checkConditionsRequest,
} from '@/core/actions/formActions';
import {addNotification} from '@/core/actions/noticeActions';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {signalR} from '@/core/services';
import {guarded} from '@/core/store/workflows';
import {updateForms} from '@/forms/list/formListSaga';

/** Another session may be open by now: the hub is told of the one in the request. */
function* onAttached({payload: {request}}: ReturnType<typeof attachFormToContentSuccess>) {
  const {contentId, formPrototypeId} = request;
  const userId = yield* select(currentUserIdSelector);
  if (userId) {
    yield* put(checkConditionsRequest({contentId, userId}));
  }
  if (yield* select(contentSelector)) {
    signalR.attachForm(contentId, formPrototypeId);
  }
  const text = `New ${yield* select(formWordSelector)} was attached.`;
  yield* put(addNotification({text, notificationCloseButton: true}));
  yield* call(updateForms);
}

function* onAttachFailed() {
  const text = `Can't attach ${yield* select(formWordSelector)}`;
  yield* put(addNotification({text, notificationCloseButton: true}));
  // The service may have attached it, and only the answer was lost.
  yield* call(updateForms);
}

export function* attachFormSaga() {
  yield* takeEvery(attachFormToContentSuccess, guarded(onAttached));
  yield* takeEvery(attachFormToContentFailed, guarded(onAttachFailed));
}
