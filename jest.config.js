const preset = require('jest-expo/jest-preset');

// The same for everybody, and not UTC: there, mistakes with days and hours don't show.
process.env.TZ = 'Europe/Berlin';

const [translator, options] = preset.transform['\\.[jt]sx?$'];
// Parts that load on demand: jest has no such loading and takes them like all others.
const translate = [translator, {...options, plugins: ['@babel/plugin-transform-dynamic-import']}];

// Packages that ship modern modules only and so must be translated for jest.
const modern = [
  'react-native',
  '@react-native',
  '@react-native-community',
  'expo',
  '@expo',
  'react-navigation',
  '@react-navigation',
  '@native-html',
  '@shopify',
  'stringify-entities',
  'character-entities',
  'color',
  'immer',
  'react-redux',
];

module.exports = {
  preset: 'jest-expo',
  resolver: 'react-native-reanimated/jest/resolver.js',
  // The first test of a file also waits until a busy machine has translated all that it needs.
  testTimeout: 20_000,
  setupFiles: ['react-native-gesture-handler/jestSetup.js', '<rootDir>/jest.setup.js'],
  moduleNameMapper: {'^@/(.*)$': '<rootDir>/src/$1'},
  testPathIgnorePatterns: [
    '/node_modules/',
    ...['build', 'faults', 'journeys', 'phones', 'service', 'scripts'].map(
      name => `<rootDir>/${name}/`,
    ),
  ],
  modulePathIgnorePatterns: ['<rootDir>/build/', '<rootDir>/.cache/'],
  transform: {'\\.[jt]sx?$': translate, '\\.mjs$': translate},
  transformIgnorePatterns: [
    `/node_modules/(?!(.*/node_modules/)?(${modern.join('|')}))`,
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
};
