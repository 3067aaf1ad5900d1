import type {HubEventTable} from '@/core/hub/HubEvents';
import type {RootState} from '@/core/store/rootReducer';
import {formsEventTable} from '@/forms/formsEventTable';
import {sessionsEventTable} from '@/sessions/updates/sessionsEventTable';

const table: HubEventTable = {...formsEventTable, ...sessionsEventTable};

const state = (openSession?: number) =>
  ({
    appSettings: {tenantSettings: {formTitle: 'Checklist'}},
    currentUser: {Id: 7},
    sessions: {sessions: [{id: 5}]},
    // The last session is remembered after it was closed.
    session: {content: {contentId: openSession ?? 5}, isOpened: openSession !== undefined},
  }) as RootState;

it.each<[keyof HubEventTable, unknown[], number | undefined, [string, unknown][]]>([
  [
    'onFormAttached',
    [],
    5,
    [
      ['[FORMS][SIGNALR]FORM_ATTACH', undefined],
      ['ADD_NOTIFICATION', {text: 'New checklist was attached.'}],
    ],
  ],
  [
    'onFormDetached',
    [],
    5,
    [
      ['SYNC_BACKUP_FORMS', {skipProcessing: true}],
      ['ADD_NOTIFICATION', {text: 'The checklist was detached'}],
    ],
  ],
  [
    'onAnswerStatusStatisticsForMobileUpdated',
    [2, 31],
    5,
    [['[FORMS][SIGNALR]FORM_STATUS_UPDATED', {formStatus: 2, contentFormId: 31}]],
  ],
  [
    'onAIObjectsCountChanged',
    [[{AIObjectId: 3, ClassesPerSessionCount: 1, ObjectsPerSessionCount: 4}]],
    5,
    [
      [
        'SYNC_BACKUP_FORM_COUNTERS_VALUES_UPDATE_TEMP_DATA',
        {
          tempData: [
            {
              counterValueId: '3',
              aiObjectId: 3,
              classesPerSessionCount: 1,
              objectsPerSessionCount: 4,
            },
          ],
          isAllData: true,
        },
      ],
    ],
  ],
  ['onNotifyContentDeleted', [{contentID: 5}], 5, [['REMVE_SESSION_FROM_STATE', {sessionId: 5}]]],
  ['onNotifyContentDeleted', [{contentID: 6}], 5, []],
  [
    'onRemoveUserFromContent',
    [5, 7],
    5,
    [['EXIT_SESSION_SUCCESS_BY_PRESENTER_ACTION', {sessionId: 5}]],
  ],
  ['onRemoveUserFromContent', [5, 8], 5, []],
  ['onRemoveUserFromContent', [6, 7], 5, []],
  [
    'onFoldersRestored',
    [],
    5,
    [
      ['GET_DELETED_MEDIA_FOLDERS_REQUEST', {contentId: 5}],
      ['UPDATE_CONTENT_MEDIA', 5],
    ],
  ],
  ['onFoldersRestored', [], undefined, []],
  ['onFoldersDeletedPermanently', [], undefined, []],
])('%s with %j, open session: %j', (event, args, openSession, expected) => {
  const actions = table[event]?.(state(openSession), ...args) ?? [];
  expect(actions.map(({type, payload}) => [type, payload])).toEqual(expected);
});
