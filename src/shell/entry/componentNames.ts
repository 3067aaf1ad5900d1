/** The names by which the phone starts the app's components. */
export const componentNames = {
  name: 'VorlanReact',
  displayName: 'VorlanReact',
  appIncomingCallAndroid: 'VorlanReactIncomingCallAndroid',
};
