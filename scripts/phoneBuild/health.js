const {withPlugins} = require('expo/config-plugins');

/** This edition reads no health data, so it may not ask for any. */
const WITHOUT_HEALTH_DATA = 'com.pexar.view';

const READ = 'See what you have measured, and share it with those who care for you.';
/** Nothing is written, but Apple wants the words of every app that its library could write for. */
const WRITE = 'Your data will not be changed.';

const MEASURES = [
  'BLOOD_GLUCOSE',
  'BLOOD_PRESSURE',
  'BODY_TEMPERATURE',
  'HEART_RATE',
  'HEIGHT',
  'OXYGEN_SATURATION',
  'RESTING_HEART_RATE',
  'WEIGHT',
  // Without it only the last 30 days can be read.
  'HEALTH_DATA_HISTORY',
];

/** Access to the phone's health store, in the editions that read it. */
module.exports = config => {
  if (config.extra.appId === WITHOUT_HEALTH_DATA) {
    return config;
  }
  config.android = {
    ...config.android,
    permissions: [
      ...(config.android?.permissions ?? []),
      ...MEASURES.map(name => `android.permission.health.READ_${name}`),
    ],
  };
  return withPlugins(config, [
    'react-native-health-connect',
    [
      '@kingstinct/react-native-healthkit',
      {
        NSHealthShareUsageDescription: READ,
        NSHealthUpdateUsageDescription: WRITE,
        background: false,
      },
    ],
  ]);
};
