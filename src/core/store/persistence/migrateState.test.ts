/*
 * Feeds stored states of earlier versions to migrateState and compares the outcome with the
 * present shape. One large state runs through the steps from version 14 on, short rows start at
 * later versions, and the last cases must throw. The version says which shape a state already has,
 * and so which steps still apply to it.
 */
import {migrateState} from './migrateState';

const settings = {isLoggedIn: true, tenantSubdomain: 'acme'};

// Many slices hold an old shape at once, so that steps also work on what earlier ones left. The
// banner moves from the theme to the tenant settings, for example, and status 2 moves from
// sessionsStatuses into session 7.
it('takes a state of version 14 through all its shapes', () => {
  const state = {
    appSettings: {...settings, token: 'abc', tenantSettings: {isChatEnabled: true}},
    appConfig: {apiHost: 'https://old.example'},
    theme: {bannerUrl: 'banner.png', colors: {darkColor: '#000', primary: '#123456'}},
    session: {
      content: {contentId: 5},
      sidebar: {},
      isSettingsModal: true,
      userSessionPermissionsLevel: 12,
      contentReviews: [{id: 1, type: 4}],
      queues: {
        formAnswersQueue: [{payload: {id: 1}}],
        pagesQueue: [
          {payload: {id: 2, thumbnailUrl: 'file:///x/Documents/a/Documents/p.jpg'}},
          {payload: {id: 3, thumbnailUrl: 'https://media.example/files/p.jpg'}},
        ],
      },
    },
    userTenantPermissionsLevel: 30,
    currentContentPages: {
      selectedPage: 9,
      pageList: [
        {id: -1, isFakePage: true, thumbnailUrl: 'file:///data/app/cache/backupMedia/p.jpg'},
        {id: 4, thumbnailUrl: 'file:///data/app/cache/backupMedia/p.jpg'},
        null,
      ],
    },
    currentContentMessages: {chatUnreadInfoList: [{id: 8}]},
    sessions: {
      sessions: [{Id: 7, Description: 'Roof', Permissions: 3, Owner: {Id: 1, Name: 'Ann'}}],
      sessionsStatuses: {7: 2},
    },
  };
  // Numeric permission levels become empty lists rather than being converted. Queued pages lose
  // their payload wrapper and take contentId 5 from the open session; the local path is cut after
  // its last Documents folder, and the web address stays. The fake page goes, but the null entry
  // is kept. There is no currentUser here, so no workOwner appears. toEqual treats an undefined
  // member as absent.
  expect(migrateState(state, 14)).toEqual({
    appSettings: {
      ...settings,
      tenantSettings: {
        isChatEnabled: true,
        formsTitle: 'Forms',
        formTitle: 'Form',
        bannerUrl: 'banner.png',
      },
    },
    theme: {colors: {primary: '#123456'}},
    session: {
      content: {contentId: 5},
      userSessionPermissionsLevel: [],
      contentReviews: [{id: 1, formPrototypeIds: [], formAnswers: [], type: 0, targetContentId: 0}],
      queues: {
        formAnswersQueue: [],
        pagesQueue: [
          {id: 2, thumbnailUrl: '[DOCUMENTS_PATH]/p.jpg', contentId: 5},
          {id: 3, thumbnailUrl: 'https://media.example/files/p.jpg', contentId: 5},
        ],
      },
    },
    userTenantPermissionsLevel: [],
    currentContentPages: {
      pages: {
        pageList: [{id: 4, thumbnailUrl: 'file:///data/app/cache/backupMedia/p.jpg'}, null],
      },
      mediaTrashBin: {deletedMediaFolders: [], deletedMediaPages: []},
    },
    currentContentMessages: {chatRooms: [{id: 8}]},
    sessions: {
      sessions: [
        {
          id: 7,
          description: 'Roof',
          owner: {id: 1, name: 'Ann'},
          status: 2,
          permissions: [],
        },
      ],
    },
  });
});

// Rows 37 and 38 show where a step begins: privacyPolicy is dropped from 37 but left alone from
// 38. The workOwner "10-1" is the tenant id and then the user id. In row 41, page 2 already
// belongs to session 6, so it doesn't get documentId 50 of session 5. Row 42 turns a list of what
// is shown into one of what is hidden: the two names lacking in the old list are the ones in the
// new.
it.each([
  [31, {appSettings: {...settings, token: 'abc'}, appConfig: {}}, {appSettings: settings}],
  [37, {privacyPolicy: {}, sessions: {sessions: [{id: 7}]}}, {sessions: {sessions: [{id: 7}]}}],
  [38, {privacyPolicy: {}}, {privacyPolicy: {}}],
  [
    39,
    {currentUser: {Id: 1, TenantId: 10}, session: {queues: {}}},
    {currentUser: {Id: 1, TenantId: 10}, session: {queues: {}, workOwner: '10-1'}},
  ],
  [
    40,
    {currentUser: {Id: 1, TenantId: 10}, unsentMessages: [{id: 5}]},
    {
      currentUser: {Id: 1, TenantId: 10},
      unsentMessages: {messages: [{id: 5}], workOwner: '10-1'},
    },
  ],
  [
    41,
    {
      session: {
        content: {contentId: 5, documentId: 50},
        queues: {
          pagesQueue: [{pageId: 1}, {pageId: 2, contentId: 6}],
          failedToUploadPagesList: [{page: {pageId: 3}}],
        },
      },
    },
    {
      session: {
        content: {contentId: 5, documentId: 50},
        queues: {
          pagesQueue: [
            {pageId: 1, contentId: 5, documentId: 50},
            {pageId: 2, contentId: 6},
          ],
          failedToUploadPagesList: [{page: {pageId: 3, contentId: 5, documentId: 50}}],
        },
      },
    },
  ],
  [
    42,
    {
      externalNotifications: {
        notificationsCount: 2,
        notificationsFilters: [
          ...['Invites', 'Session approval', 'Change owner', 'Share sessions', 'Alert host'],
          ...['Reminders', 'Calendar events', 'Form answers'],
        ],
      },
    },
    {
      externalNotifications: {
        notificationsCount: 2,
        hiddenNotifications: ['Chat messages', 'Review status'],
      },
    },
  ],
  // A state can lack any slice.
  [0, {}, {}],
])('brings version %i up to date', (version, state, migrated) => {
  // A step must not create a slice that the state lacks: row 42 comes back with
  // externalNotifications alone.
  expect(migrateState(state, version)).toEqual(migrated);
});

// The text "38" is refused although the number 38 is accepted: the version isn't converted.
it.each([44, undefined, '38'])('refuses the unknown version %s', version => {
  // loadStoredState catches this error, logs it and starts the app without the state, so throwing
  // here costs the user what was stored.
  expect(() => migrateState({}, version)).toThrow('unknown');
});
