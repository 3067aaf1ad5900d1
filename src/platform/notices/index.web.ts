import {noteForControlPage} from '../deviceChannel/index.web';
import {shownNotices} from './shownNotices.web';
import type {Notice, Notices} from './types';

const listeners = new Set<(notice: Notice) => void>();

export const notices: Notices = {
  show: async notice => {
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
  },

  remove: async id => {
    shownNotices.get(id)?.close();
    shownNotices.delete(id);
  },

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
