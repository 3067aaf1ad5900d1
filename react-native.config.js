module.exports = {
  dependencies: {
    // An iPhone rings on its own call screen. There this library would take all notices for itself.
    'react-native-notify-kit': {platforms: {ios: null}},
  },
};
