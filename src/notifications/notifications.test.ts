import {resetAppData} from '@/core/actions/appActions';
import {reconnectSuccess} from '@/core/actions/loginActions';
import {acceptReminder} from '@/core/actions/notificationActions';
import {
  closeSessionSuccess,
  initSessionFailed,
  initSessionSuccess,
  setContentInfo,
} from '@/core/actions/sessionActions';
import {ApiServerError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';
import {watchRequest} from '@/core/api/requestWatcher';
import {startStore} from '@/testing/startStore';
import {
  followNotification,
  ignoreInviteRequest,
  markAsViewedRequest,
  removeExternalNotification,
  removeExternalNotificationRequest,
} from './externalNotificationsActions';
import {externalNotificationsSaga} from './externalNotificationsSaga';
import {type ExternalNotification, notificationsMapper} from './records/externalNotification';
import {markDays} from './records/markDays';
import {filterNotifications, getNotificationName} from './records/notificationNames';
import {getNotificationRow} from './rows/notificationRows';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

type Call = ApiRequest & {answer: (data?: unknown) => void; refuse: (status?: number) => void};

type Following = ReturnType<typeof followNotification>['payload'];

/** A service that answers when the test says so. */
const start = () => {
  const calls: Call[] = [];
  jest.mocked(apiFetch).mockImplementation(({data}) => {
    const {promise, resolve, reject} = Promise.withResolvers<{status: number; data: unknown}>();
    calls.push({
      ...data,
      answer: answer => resolve({status: 200, data: answer}),
      refuse: (status = 500) => reject(new ApiServerError(status)),
    });
    return promise;
  });
  const store = startStore({workflows: [watchRequest, externalNotificationsSaga]});
  const settle = () => new Promise(resolve => setTimeout(resolve, 5));
  return {...store, calls, settle, urls: () => calls.map(({url}) => url.replace(/.*\//, ''))};
};

const body = {
  BillingActivityId: 0,
  ContentSharingId: 0,
  InvitationId: 0,
  NotificationId: 5,
  NotificationType: 900,
} as const;

it('reads feed and count again when the service has answered that very press', async () => {
  const {dispatch, calls, urls, settle, getState, notices} = start();
  const reloaded: string[] = [];
  const remove = (
    name: string,
    request: Parameters<typeof removeExternalNotification>[0]['request'],
  ) =>
    dispatch(
      removeExternalNotification({
        request,
        notificationId: 5,
        onRemove: async () => void reloaded.push(name),
      }),
    );
  remove('declined', removeExternalNotificationRequest(body));
  remove('cleared', markAsViewedRequest(6));
  remove('refused', ignoreInviteRequest({inviteId: 7}));
  await settle();
  expect(urls()).toEqual(['reject', 'markAsViewed', 'reject']);
  calls[1].answer();
  await settle();
  expect(reloaded).toEqual(['cleared']);
  calls[2].refuse();
  calls[0].answer();
  await settle();
  expect(reloaded).toEqual(['cleared', 'declined']);
  expect(notices()).toEqual(["Can't remove notification. Please, try later"]);

  // The older of two counts comes last.
  expect(urls().slice(3)).toEqual(['mobileNotificationCount', 'mobileNotificationCount']);
  calls[4].answer(3);
  await settle();
  calls[3].answer(4);
  await settle();
  expect(getState().externalNotifications.notificationsCount).toBe(3);
});

it('counts what came while the phone was offline', async () => {
  const {dispatch, urls, settle} = start();
  dispatch(reconnectSuccess({lastUpdate: '', initApp: false}));
  await settle();
  expect(urls()).toEqual(['mobileNotificationCount']);
});

it('takes away what the service no longer knows, and counts anew', async () => {
  const {dispatch, calls, urls, settle, notices} = start();
  const onRemove = jest.fn();
  const request = removeExternalNotificationRequest(body);
  dispatch(removeExternalNotification({request, notificationId: 5, onRemove}));
  await settle();
  calls[0].refuse(404);
  await settle();
  expect(onRemove).toHaveBeenCalled();
  expect([urls(), notices()]).toEqual([['reject', 'mobileNotificationCount'], []]);
});

it.each([
  [initSessionSuccess({isOffline: false}), 1],
  [initSessionFailed({}), 0],
])('after %j the reminder is dismissed %i times', async (answer, times) => {
  const {dispatch, calls, settle} = start();
  const reminder = {
    ContentId: 8,
    ContentFormId: 3,
    ControlId: 4,
    SelectedTabs: '',
    NotificationId: 5,
    NotificationType: 1500,
  };
  dispatch(acceptReminder(reminder));
  dispatch(closeSessionSuccess());
  await settle();
  expect(calls).toEqual([]);
  dispatch(answer);
  await settle();
  expect(calls.map(({data}) => data)).toEqual(Array(times).fill(reminder));
});

it.each([
  {name: 'opens', actions: [initSessionSuccess({isOffline: false})], times: 1},
  {
    name: "can't be had, and is opened from the list later",
    actions: [initSessionFailed({message: 'No'}), initSessionSuccess({isOffline: false})],
    times: 0,
  },
  {
    name: 'opens after it took the place of another one and a new privacy policy was read',
    actions: [
      initSessionFailed({}),
      initSessionFailed({message: 'Policy', isRequiredPrivacyPolicy: true}),
      initSessionSuccess({isOffline: false}),
    ],
    times: 1,
  },
  {
    name: 'opens for the next user',
    actions: [
      resetAppData(),
      setContentInfo({contentId: 8}),
      initSessionSuccess({isOffline: false}),
    ],
    times: 0,
  },
])('is accepted $times times when its session $name', async ({actions, times}) => {
  const {dispatch, urls, settle} = start();
  dispatch(setContentInfo({contentId: 8}));
  const [[, payload]] = press({type: 4, notificationType: 900, contentId: 8}) ?? [];
  dispatch(followNotification({...(payload as Following), leadOn: {type: 'LEAD_ON'}}));
  for (const action of actions) {
    dispatch(action);
  }
  await settle();
  expect(urls().filter(url => url === 'accept')).toHaveLength(times);
});

const notification = (more: Partial<ExternalNotification>): ExternalNotification => ({
  ...notificationsMapper([{NotificationId: 5, UpdatedOn: '2025-03-07T12:00:00'} as never])[0],
  ...more,
});

it.each<[Partial<ExternalNotification>, string]>([
  [{type: 0}, 'Invites'],
  [{type: 1}, 'Session approval'],
  [{type: 2}, 'Change owner'],
  [{type: 3, contentSharingId: 7}, 'Share sessions'],
  [{type: 3, contentSharingId: 0}, 'Review status'],
  [{type: 4, notificationType: 300}, 'Chat messages'],
  [{type: 4, notificationType: 1330}, 'Form answers'],
  [{type: 4, notificationType: 900}, 'Unknown notification'],
  [{type: 4, notificationType: 1800}, 'Unknown notification'],
  [{type: 5, notificationType: 1900}, 'Reminders'],
  [{type: 6}, 'Calendar events'],
  [{type: 77}, 'Unknown notification'],
])('%j is filtered as %s', (more, name) => {
  expect(getNotificationName(notification(more))).toBe(name);
  const isUnknown = name === 'Unknown notification';
  expect(filterNotifications([notification(more)], [])).toHaveLength(isUnknown ? 1 : 0);
});

it("heads the first notification of each day of the user's own calendar", () => {
  const at = (...date: [number, number, number, number]) =>
    notification({updatedOn: new Date(...date).toISOString().replace('Z', '')});
  const days = [at(2025, 2, 7, 0), at(2025, 2, 6, 23), at(2025, 2, 7, 8), at(2025, 1, 3, 8)];
  expect(markDays(days, new Date(2025, 2, 7).getTime()).map(({day}) => day)).toEqual([
    'Today',
    'Yesterday',
    null,
    'Feb 03, 2025',
  ]);
});

/** What a press puts; undefined where nothing can be pressed. */
const press = (more: Partial<ExternalNotification>) => {
  const {press: action} = getNotificationRow(notification(more));
  const steps = action && (action(async () => undefined) ?? []);
  return steps?.map(({type, payload}) => [type, payload]);
};

it('chooses the row by what has happened, then by the kind', () => {
  const data = {ContentId: '8', TrainingMaterialId: '2', TrainingMaterialTitle: 'Ladders'};
  const notificationData = JSON.stringify(data);
  const payload = {
    contentId: 8,
    routeParams: {params: {trainingMaterial: {trainingMaterialId: 2}}},
  };
  expect(press({type: 5, notificationType: 1900, notificationData})).toMatchObject([
    ['[NOTIFICATIONS]FOLLOW', {leadOn: {type: '[SESSION]NAVIGATE_TO_SESSION', payload}}],
  ]);
  expect(press({type: 5, notificationType: 100})).toBeUndefined();
  expect(press({type: 0, invitationId: null})).toBeUndefined();
  expect(press({type: 0, invitationId: 3})).toEqual([
    ['[SESSION_NEW]ACCEPT_SESSION', {inviteId: 3}],
  ]);
});

it.each([null, '', 'no JSON', '[]', '5', 'null', '{"ContentId":"../8"}'])(
  'leads nowhere with %j',
  notificationData => {
    expect(press({type: 4, notificationType: 300, notificationData})).toEqual([]);
  },
);
