/*
 * Holds the steps that lift a stored state to the present shape. `migrateState` runs those
 * numbered above the stored version, in ascending order, and hands the result of one to the next:
 * a state of version 31 passes through 32 to 43. A step therefore names members as they stood at
 * its version: a listed session still has `Permissions` in steps 18 and 23, and `permissions` once
 * step 37 has rebuilt it. The steps give changed copies and leave their input as it was. Where a
 * value goes from one slice to another, the step is a function that reads the whole state first.
 */
import {type CurrentUser, getWorkOwner} from '@/core/records/currentUser';
import {resolutionTypes} from '@/core/records/snapshotResolution';
import {isRecord, type StateRecord} from './keptState';
import {
  all,
  change,
  changeItems,
  changeRecord,
  rename,
  type Step,
  set,
  unchanged,
  without,
} from './migrationSteps';
import {pathToRelativeConverter} from './pathToRelativeConverter';

/**
 * Applies `changeLevel` in the four places that hold permissions: the open session, the tenant,
 * the listed sessions and their folders. It goes through `change`, so a level that is missing or
 * null stays as it is and isn't passed on. Step 18 turns a level 3 into '3' this way, and step 23
 * then puts an empty list in its place.
 */
const changePermissionLevels = (changeLevel: (level: unknown) => unknown) => {
  return all(
    change('session.userSessionPermissionsLevel', changeLevel),
    change('userTenantPermissionsLevel', changeLevel),
    changeItems('sessions.sessions', change('Permissions', changeLevel)),
    changeItems('sessions.sessionsFolders', change('userFolderPermissionsLevel', changeLevel)),
  );
};

const makeThumbnailRelative = (item: StateRecord) => ({
  ...item,
  thumbnailUrl: pathToRelativeConverter(item.thumbnailUrl as string | null | undefined),
});

/** Sessions were stored as the service sends them, their statuses beside them. */
const toSessionListEntry = (statuses: StateRecord) => (session: StateRecord) => {
  // The empty record lets the three reads of `owner` below give undefined instead of throwing when
  // a session has no owner.
  const owner = isRecord(session.Owner) ? session.Owner : {};
  return {
    id: session.Id,
    description: session.Description ?? '',
    owner: {id: owner.Id, name: owner.Name, isAccountDeleted: owner.IsAccountDeleted},
    thumbnailUrl: session.ThumbnailUrl,
    usersCount: session.UsersCount,
    folderId: session.FolderId,
    role: session.Role,
    isActive: session.IsActive,
    createdOn: session.CreatedOn,
    status: statuses[String(session.Id)],
    contentStatus: session.ContentStatus,
    permissions: session.Permissions ?? [],
  };
};

/** Those that could be hidden until version 43. */
const notificationKinds = [
  'Invites',
  'Session approval',
  'Change owner',
  'Share sessions',
  'Alert host',
  'Reminders',
  'Calendar events',
  'Chat messages',
  'Review status',
  'Form answers',
];

/**
 * Each step takes the state of the version before it to its own. Some change slices that are no
 * longer kept; they stay, as later steps were written for what they leave.
 */
export const persistMigrations: Record<number, Step> = {
  1: unchanged,
  2: unchanged,
  3: unchanged,
  4: changeRecord('forms.discussQuestion', without('available')),
  5: unchanged,
  6: without('appConfig'),
  7: changeRecord('appSettings', rename('tenant', 'tenantSubdomain')),
  8: changeRecord('appSettings', set({snapshotResolution: resolutionTypes[1]})),
  9: set({appConfig: null}),
  10: all(without('signUp'), changeRecord('appSettings', without('isGuest', 'guestContentId'))),
  11: changeRecord('appSettings', without('linkingContentId', 'linkingGuestInviteId')),
  12: changeRecord('JitsiReducer', without('media')),
  13: changeRecord('currentContentMessages', without('initialized', 'messagesList')),
  14: without('externalNotifications'),
  // Addresses of the service came from here for a while; step 32 drops them again.
  15: changeRecord('appConfig', without('apiHost', 'apiSubscriptionKey')),
  16: all(
    without('currentContentAnnotations'),
    changeRecord('forms', without('discussQuestion')),
    changeRecord('forms.selectedQuestion', without('pagesWithDiscussion')),
    changeRecord('session.queues', set({formAnswersQueue: []})),
  ),
  17: changeRecord('forms', without('attachForm')),
  18: changePermissionLevels(level => (typeof level === 'number' ? String(level) : level)),
  19: change('currentContentPages', pages => ({
    pages,
    mediaTrashBin: {deletedMediaFolders: [], deletedMediaPages: []},
  })),
  20: all(
    changeItems('session.queues.formAnswersQueue', item => item.payload ?? item),
    changeItems('session.queues.pagesQueue', item => item.payload ?? item),
    changeRecord('syncProcessing', rename('isSyncCancled', 'isSyncCanceled')),
  ),
  21: changeRecord('currentContentMessages', rename('chatUnreadInfoList', 'chatRooms')),
  22: changeRecord('appSettings.tenantSettings', set({formsTitle: 'Forms', formTitle: 'Form'})),
  23: changePermissionLevels(() => []),
  24: changeRecord(
    'appPrerequisites',
    all(without('AppPrerequisitesQueue'), set({appPrerequisitesQueue: []})),
  ),
  25: changeRecord('currentContentRecording', set({localRecordingStatus: 'READY'})),
  26: changeRecord('session', without('isSettingsModal')),
  27: state => {
    // Has to be read from the state as it came in, since the pieces below take `bannerUrl` out of
    // the theme.
    const bannerUrl = isRecord(state.theme) ? state.theme.bannerUrl : undefined;
    return all(
      changeRecord('appSettings.tenantSettings', set({bannerUrl})),
      changeRecord('theme', without('bannerUrl')),
      changeRecord(
        'theme.colors',
        without(
          'navigationTextColor',
          'navigationBackgroundColor',
          'navigationButtonColor',
          'lightGreyColor',
          'lightColor',
          'darkColor',
        ),
      ),
    )(state);
  },
  28: changeRecord('session', without('sidebar', 'selectedNavigationTab', 'defaultNavigationTab')),
  29: changeItems(
    'session.contentReviews',
    set({formPrototypeIds: [], formAnswers: [], type: 0, targetContentId: 0}),
  ),
  30: without('invites', 'reminders'),
  31: changeRecord(
    'forms',
    without(
      'answers',
      'countersValues',
      'form',
      'isLoadingAnswers',
      'isProcessing',
      'questionStatuses',
      'selectedTabs',
    ),
  ),
  // Drops the token, so that it isn't saved again with the migrated state, and the `appConfig`
  // that step 9 had put in. `authConfirmation` is there for the states of versions 32 and 33; step
  // 34 removes it.
  32: state => {
    const isLoggedIn = isRecord(state.appSettings) ? state.appSettings.isLoggedIn : undefined;
    return all(
      changeRecord('appSettings', without('token')),
      without('phoneVerification', 'appConfig', 'signalR'),
      set({authConfirmation: {isConfirmationRequired: isLoggedIn}}),
    )(state);
  },
  33: all(
    changeItems('session.queues.pagesQueue', makeThumbnailRelative),
    changeItems('currentContentPages.pages.pageList', page =>
      page.isFakePage ? makeThumbnailRelative(page) : page,
    ),
  ),
  34: all(changeRecord('session', without('isAppSettingsOpen')), without('authConfirmation')),
  35: changeRecord('JitsiReducer', set({track: new Map(), participant: new Map()})),
  36: changeRecord(
    'currentContentPages.pages',
    without('drawingAnnotations', 'isPageOpened', 'selectedPage', 'drawingSettings'),
  ),
  37: changeRecord('sessions', ({sessionsStatuses, ...sessions}) =>
    changeItems(
      'sessions',
      toSessionListEntry(isRecord(sessionsStatuses) ? sessionsStatuses : {}),
    )(sessions),
  ),
  38: without('privacyPolicy'),
  // Waiting pages stand in their queue alone.
  39: change('currentContentPages.pages.pageList', pages =>
    Array.isArray(pages) ? pages.filter(page => !(isRecord(page) && page.isFakePage)) : pages,
  ),
  // What waits belongs to who was signed in, whoever is the next.
  40: state => {
    const {currentUser} = state;
    // `workOwner` stands before the spread, so a session that names an owner already keeps it.
    // Without a stored user there is nobody to name, and the work stays without an owner.
    return isRecord(currentUser)
      ? changeRecord('session', session => ({
          workOwner: getWorkOwner(currentUser as CurrentUser),
          ...session,
        }))(state)
      : state;
  },
  // So does what the chat still has to send.
  41: state => {
    const {currentUser} = state;
    // The old value moves into `messages`, beside its owner: a list [m] becomes {workOwner,
    // messages: [m]}. Without a stored user the messages are dropped, unlike the session's work in
    // step 40.
    return isRecord(currentUser)
      ? change('unsentMessages', messages => ({
          workOwner: getWorkOwner(currentUser as CurrentUser),
          messages,
        }))(state)
      : without('unsentMessages')(state);
  },
  // Waiting pages belong to the session that was open, whichever is when they go up.
  42: changeRecord('session', session => {
    // If no content was open, both ids are undefined and the pages below get no session.
    const {contentId, documentId} = isRecord(session.content) ? session.content : {};
    // With contentId 5 and documentId 9 in the session, a page {pageId: 1} gets both, while a page
    // with contentId 3 passes unchanged.
    const claim: Step = page => (page.contentId ? page : {...page, contentId, documentId});
    // The paths start at the session, not at the state. `pagesQueue` holds the pages themselves,
    // the failed uploads hold them one level deeper under `page`, hence the inner `changeRecord`.
    return all(
      changeItems('queues.pagesQueue', claim),
      changeItems('queues.failedToUploadPagesList', changeRecord('page', claim)),
    )(session);
  }),
  // What the user hides is stored, no longer what shows: so a kind that is added later isn't hidden.
  43: changeRecord('externalNotifications', ({notificationsFilters: shown, ...rest}) =>
    Array.isArray(shown)
      ? {...rest, hiddenNotifications: notificationKinds.filter(kind => !shown.includes(kind))}
      : rest,
  ),
};
