/**
 * One edition reads no health data and so can't say why it would. Apple asks that of every app whose
 * libraries could read it, so that edition's iPhone build goes without them.
 */
const healthLibraries = ['@kingstinct/react-native-healthkit', '@react-native-healthkit/core'];

const notOnIphones = [
  // An iPhone rings on its own call screen. There this library would take all notices for itself.
  'react-native-notify-kit',
  ...(process.env.APP_ID === 'com.pexar.view' ? healthLibraries : []),
];

module.exports = {
  dependencies: Object.fromEntries(notOnIphones.map(name => [name, {platforms: {ios: null}}])),
};
