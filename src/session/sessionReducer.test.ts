import {initApp, resetAppData} from '@/core/actions/appActions';
import {
  addSessionFolder,
  deleteSessionFolder,
  updateSessionFolder,
} from '@/core/actions/folderActions';
import {
  getContentMediaFoldersRequest,
  getContentMediaFoldersSuccess,
} from '@/core/actions/pageActions';
import * as reviews from '@/core/actions/reviewActions';
import * as session from '@/core/actions/sessionActions';
import {type SessionState, sessionReducer} from './sessionReducer';

const initialState = sessionReducer(undefined, {type: 'START'});
const after = (...actions: Parameters<typeof sessionReducer>[1][]) =>
  actions.reduce(sessionReducer, initialState);
const content = {contentId: 5, name: 'Roof'};
const rename = {contentId: 5, description: 'Attic', previousContentName: 'Roof'};

it('is empty again after a reset of everything', () => {
  const changed = after(session.setContentInfo(content), session.joinedContent(), initApp());
  const actions = [resetAppData(), session.resetCurrentContent(), session.closeSessionSuccess()];
  const {parkedWork: _, ...state} = actions.reduce<SessionState>(sessionReducer, changed);
  expect(initialState).toMatchObject(state);
});

it('follows a session from its opening to its close, and can open it again offline', () => {
  const opened = [
    session.setContentInfo(content),
    session.joinedContent(),
    session.initSessionNavigation(),
    session.initSessionSuccess({isOffline: false}),
    session.initSessionDetails(),
  ];
  const flags = {isOpened: true, loading: false, isInited: true, isContentDataInited: true};
  expect(after(...opened)).toMatchObject({...flags, isNavigationAvailable: true});

  const closed = [...opened, session.closeSessionRequest(), session.closeSessionSuccess()];
  const kept = {content, isInited: true};
  expect(after(...closed)).toMatchObject({...kept, isOpened: false, isJoinedContent: false});
  expect(after(...closed, session.initSessionSuccess({isOffline: true}))).toMatchObject(kept);
  expect(after(session.initSessionSuccess({isOffline: true})).isInited).toBe(false);
});

it.each([
  ['at once', [session.renameContentRequest(rename)], 'Attic'],
  ['not for another session', [session.renameContentRequest({...rename, contentId: 6})], 'Roof'],
  [
    'back when refused',
    [
      session.renameContentRequest(rename),
      session.renameContentFailed({request: rename, error: new Error()}),
    ],
    'Roof',
  ],
])('changes the name %s', (_, actions, name) => {
  expect(after(session.setContentInfo(content), ...actions).content?.name).toBe(name);
});

it('takes an answer only for the session that it was asked for', () => {
  const answer = (sessionId: number) =>
    session.getUserSessionPermissionsLevelSuccess({
      request: {sessionId},
      response: {status: 200, data: {Permissions: [sessionId]}},
    });
  const state = after(session.setContentInfo(content), answer(5), answer(6));
  expect(state.userSessionPermissionsLevel).toEqual([5]);
});

it('keeps folders as they were told while their list was on its way', () => {
  const folder = (Id: number, Name = `Folder ${Id}`) => ({Id, Name, ParentId: null}) as never;
  const request = {contentId: 5};
  const state = after(
    session.setContentInfo(content),
    getContentMediaFoldersRequest(request),
    addSessionFolder(folder(3)),
    updateSessionFolder(folder(2, 'Attic')),
    deleteSessionFolder(1),
    getContentMediaFoldersSuccess({
      request,
      response: {status: 200, data: [folder(1), folder(2)]},
    }),
    // Told late: the list knows it.
    addSessionFolder(folder(3)),
  );
  const names = state.contentFolders.map(({name}) => name);
  expect(names.sort()).toEqual(['Attic', 'Folder 3']);
});

it('locks nothing again that a reviewer has freed while the list of reviews was on its way', () => {
  const review = (Id: number, ...PagesIds: number[]) => ({Id, PagesIds}) as never;
  const request = {contentId: 5};
  const state = after(
    session.setContentInfo(content),
    reviews.getContentReviewsRequest(request),
    reviews.removeReviewById(1),
    reviews.addReview(review(2, 21)),
    reviews.getContentReviewsSuccess({
      request,
      response: {status: 200, data: [review(1, 11), review(2, 21, 22)]},
    }),
  );
  expect(state.contentReviews.map(({id, pagesIds}) => [id, pagesIds])).toEqual([[2, [21]]]);
});
