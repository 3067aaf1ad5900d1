import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {setOfflineModeRequest} from '@/core/actions/appActions';
import {backupFormAnswersActions as actions} from '@/core/actions/backupActions';
import {objectToMap} from '@/core/helpers/collections';
import type {BackupAnswer} from '@/core/records/answer';
import {rootReducer} from '@/core/store/rootReducer';
import {type BackupKind, syncBackupData} from './syncBackupData';

jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

const noon = 'Fri, 07 Mar 2025 12:00:00 GMT';
const settled = () => new Promise(resolve => setTimeout(resolve));
const answer = (answerId: string, value: string, isDeleted = false) =>
  ({answerId, value, isDeleted}) as BackupAnswer;

const start = (more: Partial<BackupKind<BackupAnswer, BackupAnswer[]>> = {}) => {
  const request = jest.fn();
  const told: (string[] | 'failed')[] = [];
  const fresh = rootReducer(undefined, {type: 'START'});
  const open = (contentId: number) => ({type: 'OPEN', contentId});
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: typeof fresh = fresh, action: UnknownAction) => {
      if (actions.success.match(action)) {
        told.push(action.payload.data.map(({answerId, value}) => `${answerId} ${value}`));
      } else if (actions.failed.match(action)) {
        told.push('failed');
      }
      return action.type === 'OPEN'
        ? {...state, session: {...state.session, content: {contentId: Number(action.contentId)}}}
        : rootReducer(state, action);
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(
    syncBackupData<BackupAnswer, BackupAnswer[]>({
      actions,
      request,
      dataMapper: ({data}) => data,
      getId: ({answerId}) => answerId,
      getIsDeleted: ({isDeleted}) => isDeleted,
      backupSelector: ({forms}) => objectToMap(forms.selectedForm.backupFormAnswers),
      ...more,
    }),
  );
  store.dispatch(open(7));
  return {
    request,
    told,
    open: (contentId: number) => store.dispatch(open(contentId)),
    put: store.dispatch,
    load: async (...data: BackupAnswer[]) => {
      request.mockResolvedValueOnce({status: 200, data, date: noon});
      store.dispatch(actions.sync());
      await settled();
    },
    copyOf: (contentId: number) => store.getState().forms.selectedForm.backupFormAnswers[contentId],
  };
};

it('begins with the whole list, and then joins what has changed to it', async () => {
  const {load, told, request} = start();
  await load(answer('1_', 'yes'), answer('2_', 'no'), answer('3_', 'gone', true));
  await load(answer('1_', '', true), answer('4_', 'new'));
  expect(told).toEqual([
    ['1_ yes', '2_ no'],
    ['2_ no', '4_ new'],
  ]);
  const askedSince = request.mock.calls.map(([{lastUpdate}]) => lastUpdate);
  expect(askedSince).toEqual([undefined, expect.stringMatching(/^Fri, 07 Mar 2025 1[12]:/)]);
});

it('asks for no later changes after the clock was put back during a load', async () => {
  const {load, request} = start();
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  const loading = load(answer('1_', 'yes'));
  clock.mockReturnValue(now - 5 * 3_600_000);
  await loading;
  clock.mockRestore();
  await load();
  expect(request.mock.lastCall[0].lastUpdate).toBe(noon);
});

it.each(['the service fails', 'there is no network'])('gives what it has when %s', async why => {
  const {load, told, request, put, open, copyOf} = start();
  await load(answer('1_', 'yes'));
  const copy = copyOf(7);
  request.mockClear().mockRejectedValue(new Error('500'));
  if (why === 'there is no network') {
    put(setOfflineModeRequest());
  }
  put(actions.sync());
  await settled();
  open(8);
  put(actions.sync());
  await settled();
  expect(told).toEqual([['1_ yes'], ['1_ yes'], 'failed']);
  expect(copyOf(7)).toBe(copy);
  expect(request).toHaveBeenCalledTimes(why === 'there is no network' ? 0 : 2);
});

it.each([
  ['lies over a list that was on its way', {getIsDeleted: undefined}, ['1_ told', '2_ told']],
  ['gives way to a list that is final', {getIsDeleted: undefined, isLoadFinal: true}, ['1_ old']],
  ['is newer than the first whole list', {}, ['1_ told', '2_ told']],
])('what is told during a load %s', async (_, more, expected) => {
  const {load, told, put} = start(more);
  put(actions.updateTempData({tempData: [answer('0_', 'from before')]}));
  const loading = load(answer('1_', 'old'));
  put(actions.updateTempData({tempData: [answer('1_', 'told'), answer('2_', 'told')]}));
  await loading;
  expect(told.at(-1)).toEqual(expected);
});

it('a late list brings back no older answer, and none that was cleared meanwhile', async () => {
  const {load, told, put} = start();
  await load(answer('1_', 'no'), answer('2_', 'no'));
  const loading = load(answer('1_', 'no'), answer('2_', 'no'), answer('3_', 'new'));
  put(actions.updateTempData({tempData: [answer('1_', 'yes')]}));
  put(actions.updateTempData({tempData: [answer('2_', 'no', true)]}));
  await loading;
  expect(told.at(-1)).toEqual(['1_ yes', '3_ new']);
});

it('hears only the latest of two loads', async () => {
  const {load, told, request, put} = start();
  let answerFirst = (_: object) => {};
  request.mockReturnValueOnce(
    new Promise(resolve => {
      answerFirst = resolve;
    }),
  );
  put(actions.sync());
  await load(answer('1_', 'latest'));
  answerFirst({status: 200, data: [answer('1_', 'overtaken')]});
  await settled();
  expect(request.mock.calls[0][1].aborted).toBe(true);
  expect(told).toEqual([['1_ latest']]);
});

it('keeps each list with its own session, also when the user has gone on to another', async () => {
  const {load, told, open, copyOf, put} = start();
  const loading = load(answer('1_', 'of seven'));
  open(8);
  await loading;
  expect(copyOf(7).data).toEqual([answer('1_', 'of seven')]);
  put(actions.updateTempData({contentId: 7, tempData: [answer('2_', 'sent late')]}));
  expect(copyOf(7).data).toHaveLength(2);
  expect(copyOf(8)).toBeUndefined();
  expect(told).toEqual(['failed']);
});
