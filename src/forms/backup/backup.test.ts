import {syncBackupFormAnswersSetData} from '@/core/actions/backupActions';
import {resetCurrentContent} from '@/core/actions/sessionActions';
import type {BackupAnswer, FormAnswerRequest, QuestionStatus} from '@/core/records/answer';
import type {ContentForm} from '@/core/records/form';
import {
  convertAnswerRequestToBackupAnswer,
  convertSignalRAnswerToBackupAnswer,
  formAnswerListMapper,
} from './answerConverters';
import {createBackupMapReducer} from './backupMapReducer';
import {getAnswers, getControls, getCounters, getDefaultTabs} from './backupReaders';
import {FilteringStatusTypes} from './questionsFilter';

const request = {
  ContentFormId: 5,
  FormControlId: 42,
  FormTabsIds: [7, 9],
  OptionsIds: [3],
} as unknown as FormAnswerRequest;

const stored = (tabsIds: number[], value: string) =>
  ({answerId: value, controlId: 42, contentFormId: 5, tabsIds, value, status: 1}) as BackupAnswer;

it('what waits for the service lies over what it has, under its own tabs', () => {
  const copies = new Map([[1, {lastUpdate: null, data: [stored([7, 9], 'held')]}]]);
  const waiting = [{...convertAnswerRequestToBackupAnswer(request), value: 'waiting'}];
  const valueWith = (tabs: number[]) => getAnswers(copies, waiting, 1, tabs, 5).get(42)?.value;
  expect([valueWith([7, 9]), valueWith([7])]).toEqual(['waiting', undefined]);
});

it('keeps what a later record does not know', () => {
  const answer = {FormControlId: 42, ContentFormId: 5, FormAnswerStatus: 1, CreatedOn: ''};
  expect(convertSignalRAnswerToBackupAnswer({...answer, UserId: 1})).not.toHaveProperty('pageId');
  const [listed] = formAnswerListMapper({data: [answer]});
  expect(listed).toMatchObject({answerId: '42_', tabsIds: [], optionIds: []});
});

it('takes the last answer that fits the chosen tabs', () => {
  const data = [stored([7], 'one tab'), stored([7, 9], 'both'), stored([7, 8], 'another')];
  const copies = new Map([[1, {lastUpdate: null, data}]]);
  const valueWith = (tabs: number[]) => getAnswers(copies, [], 1, tabs, 5).get(42)?.value;
  expect([[7, 9], [7], [8], [7, 8]].map(valueWith)).toEqual([
    'both',
    'one tab',
    undefined,
    'another',
  ]);
  expect(getAnswers(copies, [], 2, [7], 5).size).toBe(0);
  expect(getAnswers(copies, [], 1, [7], 6).size).toBe(0);
});

it('keeps the copies of the sessions that were loaded last', () => {
  const reduce = createBackupMapReducer(syncBackupFormAnswersSetData);
  const years = Array.from({length: 40}, (_, index) => String(2060 - index));
  const copies = Object.fromEntries(years.map(year => [year, {lastUpdate: year, data: []}]));
  expect(Object.keys(reduce(copies, resetCurrentContent())).at(0)).toBe('2031');
});

const form = {
  controls: [
    {controlId: 1, order: 3},
    {controlId: 2, order: 1},
  ],
  counters: [
    {counterId: '12_7', aiObjectId: 12, countObjects: true, order: 2},
    {counterId: '13_7', aiObjectId: 13, countObjects: false, order: 4},
  ],
  tabspanels: [
    {order: 2, tabs: [{tabId: 9}, {tabId: 8}]},
    {order: 1, tabs: [{tabId: 7}]},
  ],
} as unknown as ContentForm;

it.each([
  [[FilteringStatusTypes.NoAction], [2, '12_7', '13_7']],
  [[FilteringStatusTypes.Approved], ['12_7', 1, '13_7']],
  [[], ['12_7', '13_7']],
])('shows the questions of the groups %j, and always the counters', (groups, shown) => {
  const statuses = new Map([[1, {status: 6} as QuestionStatus]]);
  const ids = getControls(form, statuses, groups).map(one =>
    'counterId' in one ? one.counterId : one.controlId,
  );
  expect(ids).toEqual(shown);
});

it('counts things or their classes, as the counter says', () => {
  const value = {counterValueId: '12', classesPerSessionCount: 5, objectsPerSessionCount: 12};
  const data = [
    {...value, aiObjectId: 12},
    {...value, aiObjectId: 13},
  ];
  const copies = new Map([[1, {lastUpdate: null, data}]]);
  expect([...getCounters(form.counters, copies, 1)]).toEqual([
    [12, 12],
    [13, 5],
  ]);
  expect(getDefaultTabs(form)).toEqual([7, 9]);
});
