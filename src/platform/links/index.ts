import * as Linking from 'expo-linking';
import {openBrowserAsync, type WebBrowserOpenOptions} from 'expo-web-browser';
import {Platform} from 'react-native';
import type {Links} from './types';

const pageLook: WebBrowserOpenOptions = {
  dismissButtonStyle: 'cancel',
  toolbarColor: 'white',
  secondaryToolbarColor: 'black',
  controlsColor: '#007aff',
  readerMode: false,
  showTitle: true,
  enableBarCollapsing: true,
  enableDefaultShareMenuItem: true,
  // In a task of its own, Android would show a page that was left open again in the place of the next one.
  createTask: false,
};

/** An iPhone before version 17 takes a link with spaces, as phone numbers have them, for a file's name. */
const withoutSpaces = (url: string) => url.replaceAll(' ', '%20');

/** An iPhone tells React Native of no link that opens an app whose script a push has started before. */
const takeLateLink = () => {
  const url = Linking.getLinkingURL();
  Linking.clearInitialURL();
  return url;
};

export const links: Links = {
  getInitialLink: async () =>
    (await Linking.getInitialURL()) ?? (Platform.OS === 'ios' ? takeLateLink() : null),
  onLink: listener => {
    const subscription = Linking.addEventListener('url', ({url}) => {
      // Else `takeLateLink` would give it again to screens that start anew.
      Linking.clearInitialURL();
      listener(url);
    });
    return () => subscription.remove();
  },
  canOpen: url => Linking.canOpenURL(withoutSpaces(url)),
  open: async url => {
    await Linking.openURL(withoutSpaces(url));
  },
  openPage: async url => {
    const page = openBrowserAsync(url, pageLook);
    // iOS answers when the user has closed the page, Android as soon as it shows.
    page.catch(() => Linking.openURL(url)).catch(error => console.warn('No browser', error));
  },
};
