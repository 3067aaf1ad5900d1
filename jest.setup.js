// Icons draw only when their font is there. In tests it always is, so that none of them draws later.
jest.mock('expo-font', () => ({...jest.requireActual('expo-font'), isLoaded: () => true}));

jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
