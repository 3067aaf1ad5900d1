import type {Action} from '@reduxjs/toolkit';
import {put, select, takeEvery, takeLatest} from 'typed-redux-saga';
import {resetAppData} from '@/core/actions/appActions';
import type {BackupActions} from '@/core/actions/backupActions';
import type {ApiResponse} from '@/core/api/apiTypes';
import type {BackupDataState} from '@/core/records/answer';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {callWhileWanted, guarded} from '@/core/store/workflows';
import {merge, type RecordIdentity} from './merge';

/** One kind of a session's form data, of which the phone keeps a copy. */
export type BackupKind<Item, Data> = RecordIdentity<Item> & {
  actions: BackupActions<Item>;
  /** `lastUpdate` is an HTTP date: only what has changed since is wanted. */
  request: (
    of: {contentId: number; userId: number; lastUpdate?: string},
    signal: AbortSignal,
  ) => Promise<ApiResponse<Data>>;
  dataMapper: (response: ApiResponse<Data>) => Item[];
  /** The copies by session. */
  backupSelector: (state: RootState) => ReadonlyMap<string | number, BackupDataState<Item>>;
  /** A load's answer holds also over what was told of single records while it was on its way. */
  isLoadFinal?: boolean;
};

/**
 * When a load began by the service's clock, where its answer tells the time. A phone's clock can be
 * hours off, and what changed in those hours would never be asked for.
 */
const toServiceTime = (startedAt: number, {date = ''}: ApiResponse) => {
  // The phone's clock may have been put back meanwhile.
  const start = Date.parse(date) - Math.max(0, Date.now() - startedAt);
  return new Date(Number.isNaN(start) ? startedAt : start).toISOString();
};

/** Keeps the phone's copy of one kind, for as long as the app runs. */
export const syncBackupData = <Item extends object, Data>(kind: BackupKind<Item, Data>) => {
  const {actions} = kind;
  /** Told since the list that is on its way was asked for, which may not know of it. */
  let toldSince: {contentId: number; items: Item[]}[] | undefined;

  function* getBackupDataState(contentId: number) {
    return (yield* select(kind.backupSelector)).get(contentId);
  }

  function* loadDataFromBackup() {
    const content = yield* select(contentSelector);
    const stored = content && (yield* getBackupDataState(content.contentId));
    yield* put(stored ? actions.success({data: stored.data}) : actions.failed());
  }

  /** Screens hear of a new copy by `success`, so that is put for the open session alone. */
  function* backupData(
    contentId: number,
    items: Item[],
    {lastUpdate, isAllData}: {lastUpdate: string | null; isAllData: boolean},
  ) {
    const stored = yield* getBackupDataState(contentId);
    // What is marked deleted has no place in a new list either.
    const data = merge(isAllData ? [] : (stored?.data ?? []), items, kind);
    yield* put(actions.setData({contentId, dataState: {lastUpdate, data}}));
    if ((yield* select(contentSelector))?.contentId === contentId) {
      yield* put(actions.success({data}));
    }
  }

  function* loadFromService(contentId: number) {
    const stored = yield* getBackupDataState(contentId);
    const lastUpdate = stored?.lastUpdate && new Date(stored.lastUpdate).toUTCString();
    const startedAt = Date.now();
    const userId = (yield* select(userSelector))?.Id ?? 0;
    toldSince = [];
    const response = yield* callWhileWanted(signal =>
      kind.request({contentId, userId, lastUpdate: lastUpdate || undefined}, signal),
    );
    const told = toldSince.flatMap(one => (one.contentId === contentId ? one.items : []));
    toldSince = undefined;
    // Over a slow network the answer is old when it arrives: what was answered meanwhile must not look
    // unanswered again, or as it was before.
    const items = [...kind.dataMapper(response), ...(kind.isLoadFinal ? [] : told)];
    // Where records can be deleted one by one, the service tells only what has changed.
    const isAllData = !kind.getIsDeleted || !lastUpdate;
    yield* backupData(contentId, items, {
      lastUpdate: toServiceTime(startedAt, response),
      isAllData,
    });
  }

  function* loadData() {
    const content = yield* select(contentSelector);
    if (!content || (yield* select(isOfflineModeSelector))) {
      yield* loadDataFromBackup();
      return;
    }
    try {
      yield* loadFromService(content.contentId);
    } catch (thrown) {
      console.warn(`${actions.sync.type}: the stored copy is used`, thrown);
      yield* loadDataFromBackup();
      return;
    }
    // Another session was opened meanwhile: its screens get the stored copy.
    if ((yield* select(contentSelector))?.contentId !== content.contentId) {
      yield* loadDataFromBackup();
    }
  }

  /** `resetAppData` is taken here only to cancel a load, as a newer load does. */
  function* onLoadOrReset({type}: Action<string>) {
    if (type === actions.sync.type) {
      yield* loadData();
    }
  }

  function* updateTempData({payload}: ReturnType<typeof actions.updateTempData>) {
    const {tempData, isAllData = false} = payload;
    const contentId = payload.contentId ?? (yield* select(contentSelector))?.contentId;
    if (contentId !== undefined) {
      toldSince?.push({contentId, items: tempData});
      const lastUpdate = (yield* getBackupDataState(contentId))?.lastUpdate ?? null;
      yield* backupData(contentId, tempData, {lastUpdate, isAllData});
    }
  }

  return function* syncKind() {
    yield* takeLatest([actions.sync.type, resetAppData.type], guarded(onLoadOrReset));
    yield* takeEvery(actions.updateTempData, guarded(updateTempData));
  };
};
