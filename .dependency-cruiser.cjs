const features =
  'auth|settings|sessions|session|pages|forms|sync|conference|chat|users|calendar|home|health';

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
      comment: 'Only the files that combine the reducers, workflows and calls name every feature.',
      severity: 'error',
      from: {
        path: '^src/(core|ui|folders)/',
        pathNot: '^src/core/(store/(rootReducer|rootSaga|store)|api/requestTable)\\.ts$',
      },
      to: {path: `^src/(${features}|shell)/`},
    },
    {
      name: 'core-imports-no-ui',
      severity: 'error',
      from: {path: '^src/core/', pathNot: '^src/core/store/rootReducer\\.ts$'},
      to: {path: '^src/ui/'},
    },
    {
      name: 'features-use-only-the-shells-services',
      comment: 'Sign-in and sessions run the triggers and the prerequisites check of the shell.',
      severity: 'error',
      from: {path: `^src/(${features})/`},
      to: {path: '^src/shell/', pathNot: '^src/shell/(triggers|prerequisites)/'},
    },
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
    {name: 'not-installed', severity: 'error', from: {}, to: {couldNotResolve: true}},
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
