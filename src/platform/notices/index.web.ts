import {noteForControlPage} from '../deviceChannel/index.web';
import type {Notice, Notices} from './types';

const shown = new Map<string, Notification>();
const listeners = new Set<(notice: Notice) => void>();

export const removeAllNotices = () => {
  for (const notification of shown.values()) {
    notification.close();
  }
  shown.clear();
};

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
    shown.set(notice.id, notification);
  },

  remove: async id => {
    shown.get(id)?.close();
    shown.delete(id);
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
