import {noteForControlPage} from '../deviceChannel/index.web';
import {plannedNotices, shownNotices} from './shownNotices.web';
import type {Notice, Notices} from './types';

const listeners = new Set<(notice: Notice) => void>();

const showNow = (notice: Notice) => {
  noteForControlPage('notice', notice);
  if (!('Notification' in window) || Notification.permission !== 'granted') {
    return; // as on a phone, whose user sees nothing either
  }
  const notification = new Notification(notice.title, {body: notice.body, tag: notice.id});
  notification.onclick = () => {
    window.focus();
    notification.close();
    for (const listener of [...listeners]) {
      listener(notice);
    }
  };
  shownNotices.set(notice.id, notification);
};

export const notices: Notices = {
  show: async (notice, seconds) => {
    plannedNotices.set(notice.id, setTimeout(showNow, seconds * 1000, notice));
  },

  cancel: async id => clearTimeout(plannedNotices.get(id)),

  // A browser closes a page's notices with the page.
  getInitialNotice: async () => null,

  onNoticePressed: listener => {
    const entry = (notice: Notice) => listener(notice);
    listeners.add(entry);
    return () => {
      listeners.delete(entry);
    };
  },
};
