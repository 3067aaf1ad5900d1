import {put, select, takeLatest} from 'typed-redux-saga';
import {resetAppData} from '@/core/actions/appActions';
import {resetSelectedQuestion} from '@/core/actions/formActions';
import {addNotification} from '@/core/actions/noticeActions';
import * as actions from '@/core/actions/pageActions';
import {selectedQuestionFolderSelector} from '@/core/selectors/selectedQuestionSelectors';
import {contentFoldersSelector, contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {guarded, putAndWait} from '@/core/store/workflows';
import {FOLDERS_PERMISSIONS_CHANGED_MESSAGE} from '../pagesMessages';

function* onFolderPermissionsChanged() {
  const content = yield* select(contentSelector);
  const userId = yield* select(currentUserIdSelector);
  // The owner sees every folder, whoever else may open it.
  if (!content || content.ownerId === userId) {
    return;
  }
  const {contentId} = content;
  yield* put(actions.getContentMediaRequest({contentId}));
  const answer = yield* putAndWait(
    actions.getContentMediaFoldersRequest({contentId}),
    actions.getContentMediaFoldersSuccess,
    actions.getContentMediaFoldersFailed,
    resetAppData,
  );
  if (resetAppData.match(answer)) {
    return;
  }
  const {id: folderId} = yield* select(selectedQuestionFolderSelector);
  const folders = yield* select(contentFoldersSelector);
  if (folderId !== null && !folders.some(({id}) => id === folderId)) {
    yield* put(resetSelectedQuestion());
  }
  yield* put(addNotification({text: FOLDERS_PERMISSIONS_CHANGED_MESSAGE}));
}

export function* folderPermissionsChangedSaga() {
  yield* takeLatest(
    actions.contentMediaFolderPermissionsChanged,
    guarded(onFolderPermissionsChanged),
  );
}
