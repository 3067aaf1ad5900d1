import type {Action} from '@reduxjs/toolkit';
import {call, put, select, takeLatest} from 'typed-redux-saga';
import {selectChatRoom} from '@/core/actions/chatActions';
import {addNotification} from '@/core/actions/noticeActions';
import {navigateToRoute, resetStack} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {formViewModeTypes} from '@/core/records/form';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {guarded} from '@/core/store/workflows';
import {formListSelector} from '@/forms/list/formListSelectors';
import {navigateToMediaPage} from '@/pages/allMedia/openedMedia/navigateToMediaPage';
import {createDestinationHandler} from '@/session/destinations/createDestinationHandler';
import {CONTENT_ERROR_MESSAGE_OFFLINE} from '@/session/sessionMessages';
import {navigateToChat, navigateToForm} from './shortcutActions';

function* leaveForHome() {
  yield* call(navigateToRoute, routes.App, {screen: routes.AppOutsideSession});
}

function* showForm(contentFormId: unknown) {
  const forms = yield* select(formListSelector);
  const form = forms.find(one => one.contentFormId === contentFormId);
  if (!form) {
    yield* put(addNotification({text: "Can't find form in session"}));
  } else if (form.formViewMode === formViewModeTypes.default) {
    const params = {contentFormId};
    yield* call(resetStack, routes.Forms, {screen: routes.SelectedForm, initial: false, params});
  } else if (form.formViewMode === formViewModeTypes.listView) {
    const params = {contentFormId};
    yield* call(resetStack, routes.Forms, {screen: routes.FormWithAnswers, params});
  }
}

/** What is behind each row of the home page's lists. An opening under way makes room for the next one. */
const shortcut = {id: 'contentId', leave: 'askForOther'} as const;

const toChat = createDestinationHandler({
  ...shortcut,
  *inside({payload}) {
    yield* call(navigateToRoute, routes.Chat);
    yield* put(selectChatRoom(payload.chatRoomId as number));
  },
  failed: leaveForHome,
});

const toForm = createDestinationHandler({
  ...shortcut,
  *inside({payload}) {
    yield* showForm(payload.contentFormId);
  },
  *failed() {
    yield* put(addNotification({text: "Can't open session"}));
    yield* leaveForHome();
  },
});

const toPage = createDestinationHandler({
  ...shortcut,
  *inside({payload: {pageId, folderId}}) {
    const params = {pageId, folderId};
    yield* call(navigateToRoute, routes.Pages, {screen: routes.PageList, params});
  },
});

/** Without a network only the session that lies on the phone opens: the page stays in sight. */
function* toPageIfPossible(action: ReturnType<typeof navigateToMediaPage>) {
  const kept = yield* select(contentSelector);
  if ((yield* select(isOfflineModeSelector)) && kept?.contentId !== action.payload.contentId) {
    yield* put(addNotification({text: CONTENT_ERROR_MESSAGE_OFFLINE}));
  } else {
    yield* toPage(action);
  }
}

function* onShortcut(action: Action) {
  if (navigateToChat.match(action)) {
    yield* toChat(action);
  } else if (navigateToForm.match(action)) {
    yield* toForm(action);
  } else if (navigateToMediaPage.match(action)) {
    yield* toPageIfPossible(action);
  }
}

/** Of two shortcuts, also of different kinds, the later one wins: there is one session at a time. */
export function* mainPageSaga() {
  yield* takeLatest([navigateToChat, navigateToForm, navigateToMediaPage], guarded(onShortcut));
}
