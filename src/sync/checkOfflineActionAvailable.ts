import type {Action} from '@reduxjs/toolkit';
import {call, put, select} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK} from '@/core/messages';
import {
  isOfflineAvailableForTenantSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import type {Workflow} from '@/core/store/workflows';

/** Runs the worker unless the app is offline in a tenant without offline work: then a notice says so. */
export function* checkOfflineActionAvailable<Given extends Action>(
  action: Given,
  worker: Workflow<[Given]>,
) {
  const isOffline = yield* select(isOfflineModeSelector);
  if (isOffline && !(yield* select(isOfflineAvailableForTenantSelector))) {
    yield* put(addNotification({text: UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK}));
    return;
  }
  yield* call(worker, action);
}
