import * as Linking from 'expo-linking';
import {openBrowserAsync, type WebBrowserOpenOptions} from 'expo-web-browser';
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
};

/** An iPhone before version 17 takes a link with spaces, as phone numbers have them, for a file's name. */
const withoutSpaces = (url: string) => url.replaceAll(' ', '%20');

export const links: Links = {
  getInitialLink: () => Linking.getInitialURL(),
  onLink: listener => {
    const subscription = Linking.addEventListener('url', ({url}) => listener(url));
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
