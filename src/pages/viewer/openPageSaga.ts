import {call, takeLatest} from 'typed-redux-saga';
import {openPage} from '@/core/actions/pageActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {guarded} from '@/core/store/workflows';

function* onOpenPage({payload: {pageId}}: ReturnType<typeof openPage>) {
  yield* call(navigateToRoute, routes.SelectedPageModal, {pageId});
}

export function* openPageSaga() {
  yield* takeLatest(openPage, guarded(onOpenPage));
}
