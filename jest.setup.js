// Icons draw only when their font is there. In tests it always is, so that none of them draws later.
jest.mock('expo-font', () => ({...jest.requireActual('expo-font'), isLoaded: () => true}));

jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));

// An iPhone's modal is also told things past React.
jest.mock('react-native/Libraries/Modal/Modal', () => {
  const modal = jest.requireActual('@react-native/jest-preset/jest/mocks/Modal');
  modal.default.prototype.setNativeProps = () => undefined;
  return modal;
});
