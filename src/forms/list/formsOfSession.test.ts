import * as forms from '@/core/actions/formActions';
import {addActionToAnswersQueue} from '@/core/actions/queueActions';
import {updateSessionDetails} from '@/core/actions/sessionActions';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';
import type {AnswerQueueItem} from '@/core/records/answer';
import {signalR} from '@/core/services';
import {getQuestionStatuses} from '@/forms/backup/backupReaders';
import {backupFormQuestionStatusesMapSelector} from '@/forms/backup/backupSelectors';
import {waitingQuestionStatusesSelector} from '@/forms/backup/waitingAnswers';
import {formsSaga} from '@/forms/formsSaga';
import {startStore} from '@/testing/startStore';
import {formListSelector, formStatusesMapSelector} from './formListSelectors';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/core/services', () => ({signalR: {attachForm: jest.fn(), detachForm: jest.fn()}}));

const serverForm = (id: number, Name: string) => ({
  ContentFormId: id,
  FormId: id * 10,
  Name,
  FormViewMode: 0,
  Controls: [],
  Counters: [{AIObjectId: 1, FormId: id * 10, CounterLimit: 5, Label: 'Tiles', Order: 1}],
  Tabspanels: [],
  Actions: [],
});

const contentId = 7;
const settled = () => new Promise(resolve => setTimeout(resolve));

/** The service answers each of the five loads by a word of its address. */
const start = async (answers: Record<string, unknown> = {}) => {
  const data: Record<string, unknown> = {
    getformsbycontentid: [serverForm(1, 'Roof'), serverForm(2, 'gutter')],
    getcontentformsbycontentId: [{Id: 1, FormStatus: 2}],
    ...answers,
  };
  jest
    .mocked(apiFetch)
    .mockReset()
    .mockImplementation((async ({data: {url}}: {data: ApiRequest}) => {
      const name = Object.keys(data).find(word => url.includes(`/${word}/`));
      return {status: 200, data: name ? data[name] : [], date: 'Fri, 07 Mar 2025 16:05:00 GMT'};
    }) as typeof apiFetch);
  const {dispatch, getState, notices} = startStore({
    workflows: [formsSaga],
    state: {session: {content: {contentId}}},
  });
  dispatch(updateSessionDetails());
  await settled();
  return {
    put: dispatch,
    notices,
    state: getState,
    names: () => formListSelector(getState()).map(({formName}) => formName),
  };
};

const detached = {contentId, contentFormId: 1, formPrototypeId: 10};

it('takes a form off at once, and puts it back when the service refuses', async () => {
  const {put, names, notices} = await start();
  expect(names()).toEqual(['gutter', 'Roof']);
  put(forms.detachFormFromContentRequest(detached));
  expect(names()).toEqual(['gutter']);
  put(forms.detachFormFromContentFailed({request: detached, error: new Error()}));
  expect(names()).toEqual(['gutter', 'Roof']);
  expect(notices()).toEqual(["Can't detach form"]);
});

it('keeps a form off that the service has taken off, also when the new list fails to come', async () => {
  const {put, names} = await start();
  put(forms.detachFormFromContentRequest(detached));
  jest.mocked(apiFetch).mockRejectedValue(new Error('No network'));
  put(forms.detachFormFromContentSuccess({request: detached, response: {status: 200, data: null}}));
  await settled();
  expect(names()).toEqual(['gutter']);
});

it('looks whether a form is off when the answer was lost', async () => {
  const loaded = [serverForm(1, 'Roof'), serverForm(2, 'gutter')];
  const {put, names} = await start({getformsbycontentid: loaded});
  put(forms.detachFormFromContentRequest(detached));
  loaded.shift();
  put(forms.detachFormFromContentFailed({request: detached, error: new Error('No answer')}));
  await settled();
  expect(names()).toEqual(['gutter']);
});

it('tells the others about the session in which a form was attached', async () => {
  const {put, notices} = await start();
  const request = {contentId: 6, formPrototypeId: 10};
  put(forms.attachFormToContentSuccess({request, response: {status: 200, data: null}}));
  await settled();
  expect(signalR.attachForm).toHaveBeenCalledWith(6, 10);
  expect(notices()).toEqual(['New form was attached.']);
});

it('follows the state of a form and the limits of its counters', async () => {
  const {put, state} = await start();
  put(forms.signalRFormStatusUpdated({contentFormId: 1, formStatus: 6}));
  expect(formStatusesMapSelector(state()).get(1)?.status).toBe(6);
  const limit = {AIObjectId: 1, FormId: 10, CounterLimit: 9, Label: 'Tiles', Order: 1};
  put(forms.updateCountersLimits({data: [limit]}));
  const limits = formListSelector(state()).map(({counters}) => counters.map(one => one.limit));
  expect(limits).toEqual([[5], [9]]);
});

it('shows an answer that waits for the service over what comes from there', async () => {
  const question = {FormControlId: 4, ContentFormId: 1, FormAnswerStatus: 1};
  const {put, state} = await start({getcontentformsanswersstatuses: [question]});
  const status = () => {
    const copies = backupFormQuestionStatusesMapSelector(state());
    const waiting = waitingQuestionStatusesSelector(state());
    return getQuestionStatuses(copies, waiting, contentId, [], 1).get(4)?.status;
  };
  expect(status()).toBe(1);
  const answer = {ContentId: contentId, ContentFormId: 1, FormControlId: 4, FormTabsIds: []};
  put(addActionToAnswersQueue({answer} as unknown as AnswerQueueItem));
  put(updateSessionDetails());
  await settled();
  expect(status()).toBe(-1);
});

it('asks for what has changed since the last load by the clock of the service', async () => {
  const {put} = await start();
  const askedSince = () =>
    jest.mocked(apiFetch).mock.calls.flatMap(([{data}]) => data.params?.lastUpdated ?? []);
  expect(askedSince()).toEqual([]);
  put(updateSessionDetails());
  await settled();
  expect(askedSince()).toEqual([expect.stringMatching(/^Fri, 07 Mar 2025 16:0[45]/)]);
});
