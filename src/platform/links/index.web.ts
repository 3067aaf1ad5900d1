import {noteForControlPage, onDeviceEvent} from '../deviceChannel/index.web';
import {getStartLink, rememberLink} from '../identityClient/returnLink.web';
import type {Links} from './types';

/** What a phone would hand to its browser, its mail, its dialler or its messages. */
const OPENABLE = ['http:', 'https:', 'mailto:', 'tel:', 'sms:'];

const schemeOf = (url: string) => (URL.canParse(url) ? new URL(url).protocol : '');

const open = async (url: string) => {
  const scheme = schemeOf(url);
  if (!OPENABLE.includes(scheme)) {
    throw new Error(`A browser cannot open links of the kind "${scheme}"`);
  }
  noteForControlPage('linkOpened', {url});
  if (!scheme.startsWith('http')) {
    window.location.assign(url);
    return;
  }
  const page = window.open(url, '_blank');
  if (!page) {
    throw new Error('The browser blocked the new window');
  }
  // The other page must not be able to steer this one.
  page.opener = null;
};

export const links: Links = {
  getInitialLink: async () => getStartLink(),

  onLink: listener =>
    onDeviceEvent('link', ({url}) => {
      rememberLink(url);
      listener(url);
    }),

  canOpen: async url => OPENABLE.includes(schemeOf(url)),

  open,
  openPage: open,
};
