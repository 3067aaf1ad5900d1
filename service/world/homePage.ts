import {visitChats} from './chatSamples';
import {visitForms} from './forms';
import {createNotifications} from './notifications';
import {visits} from './sessions';
import type {World} from './world';

const [ann, highroof, lakeside] = [11, 1, 3];

type Amounts = {notifications: number; chats: number; forms: number};

/** So much waits for Ann on the home page of Lakeside, and nothing for others but Maria. */
export const fillHomePage = (world: World, {notifications, chats, forms}: Amounts) => {
  world.sessions = [
    ...world.sessions.filter(({tenantId}) => tenantId !== lakeside),
    ...visits(Math.max(chats, Math.ceil(forms / 2))),
  ];
  world.chats = visitChats(chats);
  world.forms.attached = visitForms(forms);
  world.notifications = createNotifications(notifications)
    .filter(({userId, tenantId}) => userId === ann && tenantId === highroof)
    .map(one => ({...one, tenantId: lakeside}));
};
