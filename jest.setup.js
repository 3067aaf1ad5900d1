// Icons draw only when their font is there. In tests it always is, so that none of them draws later.
jest.mock('expo-font', () => ({...jest.requireActual('expo-font'), isLoaded: () => true}));

jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));

// An iPhone's modal is also told things past React.
jest.mock('react-native/Libraries/Modal/Modal', () => {
  const modal = jest.requireActual('@react-native/jest-preset/jest/mocks/Modal');
  modal.default.prototype.setNativeProps = () => undefined;
  return modal;
});

// The phone's call screen speaks up as soon as its door is loaded. Here every call of it can be watched.
jest.mock('@/platform/calls', () => {
  const willing = () =>
    new Proxy({}, {get: (calls, name) => (calls[name] ??= jest.fn()), set: Reflect.set});
  return {calls: willing(), audioRoutes: willing()};
});

// The phone's halves of these doors speak up as soon as they are loaded.
jest.mock('@/platform/crashReports', () => ({crashReports: {log: jest.fn()}}));
jest.mock('@/platform/appInfo', () => ({
  appInfo: {...jest.requireActual('@/platform/appInfo').appInfo, applicationId: 'com.vorlan.react'},
}));
jest.mock('@/platform/identityClient', () => ({identityClient: {}}));
jest.mock('@/platform/keyValueStorage', () => ({keyValueStorage: {read: async () => null}}));
jest.mock('@/platform/secureStorage', () => ({secureStorage: {read: async () => null}}));
