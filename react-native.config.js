/**
 * One edition reads no health data and so can't say why it would. Apple asks that of every app whose
 * libraries could read it, so that edition's iPhone build goes without them.
 */
const libraries = ['@kingstinct/react-native-healthkit', '@react-native-healthkit/core'];
const isLeftOut = process.env.APP_ID === 'com.pexar.view';

module.exports = {
  dependencies: isLeftOut
    ? Object.fromEntries(libraries.map(name => [name, {platforms: {ios: null}}]))
    : {},
};
