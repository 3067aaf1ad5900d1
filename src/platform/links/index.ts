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

export const links: Links = {
  getInitialLink: () => Linking.getInitialURL(),
  onLink: listener => {
    const subscription = Linking.addEventListener('url', ({url}) => listener(url));
    return () => subscription.remove();
  },
  canOpen: url => Linking.canOpenURL(url),
  open: async url => {
    await Linking.openURL(url);
  },
  openPage: async url => {
    const page = openBrowserAsync(url, pageLook);
    // iOS answers when the user has closed the page, Android as soon as it shows.
    page.catch(() => Linking.openURL(url)).catch(error => console.warn('No browser', error));
  },
};
