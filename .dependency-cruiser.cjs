/**
 * Features stand on floors: each may import those before it, so no two need each other. What a lower
 * one needs of a higher one moves down, or becomes an action that the higher one hears.
 */
const floors = [
  'folders',
  'prerequisites',
  'maintenance',
  'users',
  'sync',
  'chat',
  'pages',
  'forms',
  'conference',
  'session',
  'health',
  'sessions',
  'calendar',
  'training',
  'notifications',
  'home',
  'auth',
  'settings',
  'shell',
];
const features = floors.slice(1, -1).join('|');
const test = '\\.test\\.tsx?$';

/** Who may import whom. The README tells why. */
module.exports = {
  forbidden: [
    {name: 'no-cycles', severity: 'error', from: {}, to: {circular: true}},
    {
      name: 'platform-imports-nothing-of-ours',
      severity: 'error',
      from: {path: '^src/platform/'},
      to: {path: '^src/', pathNot: '^src/platform/'},
    },
    {
      name: 'core-and-ui-import-no-feature',
      comment:
        'Only the files that combine the reducers, workflows, calls and stories name features.',
      severity: 'error',
      from: {
        path: '^src/(core|ui)/',
        pathNot: [
          '^src/core/(store/(rootReducer|rootSaga|store)|api/requestTable)\\.ts$',
          '^src/ui/catalogue/stories/index\\.ts$',
        ],
      },
      to: {path: `^src/(${floors.join('|')})/`},
    },
    {
      name: 'core-imports-no-ui',
      severity: 'error',
      from: {path: '^src/core/', pathNot: '^src/core/store/rootReducer\\.ts$'},
      to: {path: '^src/ui/'},
    },
    ...floors.slice(0, -1).map((floor, index) => ({
      name: `${floor}-stands-below`,
      comment: 'Tests may play the whole house.',
      severity: 'error',
      from: {path: `^src/${floor}/`, pathNot: test},
      to: {path: `^src/(${floors.slice(index + 1).join('|')})/`},
    })),
    {
      name: 'no-other-features-workflow',
      comment: 'Features meet through actions, selectors, records and exported parts of screens.',
      severity: 'error',
      from: {path: `^src/(${features})/`},
      to: {path: `^src/(${features})/.*Saga\\.ts$`, pathNot: '^src/$1/'},
    },
    {
      name: 'phone-facilities-behind-their-door',
      severity: 'error',
      from: {path: '^src/', pathNot: '^src/platform/'},
      to: {
        path: [
          'node_modules/expo',
          'node_modules/@react-native-firebase/',
          'node_modules/@react-native-community/netinfo/',
        ],
        pathNot: 'node_modules/expo-status-bar/',
      },
    },
    {
      name: 'client-and-service-are-apart',
      severity: 'error',
      from: {path: '^src/'},
      to: {path: '^(service|journeys|scripts)/'},
    },
    {
      name: 'only-tests-import-test-helpers',
      severity: 'error',
      from: {path: '^src/', pathNot: [test, '^src/testing/']},
      to: {path: '^src/testing/'},
    },
    {
      name: 'not-installed',
      comment: 'The official library for calls is there only in builds that are given it.',
      severity: 'error',
      from: {},
      to: {couldNotResolve: true, pathNot: '^(lib-jitsi-meet/|strophe[.]js$)'},
    },
  ],
  options: {
    doNotFollow: {path: 'node_modules'},
    tsConfig: {fileName: 'tsconfig.json'},
    // Imports of types alone make no cycle: they are gone when the code runs.
    tsPreCompilationDeps: false,
    enhancedResolveOptions: {
      // What the browser build takes; the types check covers the phone's files.
      extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default', 'types'],
    },
  },
};
