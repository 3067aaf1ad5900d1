import {links} from '@/platform/links';
import {notices} from '@/platform/notices';
import {pushMessages} from '@/platform/pushMessages';
import {getInitialExternalTrigger} from './getInitialExternalTrigger';

jest.mock('@/platform/links', () => ({links: {getInitialLink: jest.fn()}}));
jest.mock('@/platform/notices', () => ({notices: {getInitialNotice: jest.fn()}}));
jest.mock('@/platform/pushMessages', () => ({pushMessages: {getInitialMessage: jest.fn()}}));

it.each([
  {name: 'a notice', type: 'MissedCall_push'},
  {name: 'a push', notice: null, type: 'Call_push'},
  {name: 'a link', notice: null, push: null, type: '/_url'},
  {name: 'nothing', notice: null, push: null, link: null, type: undefined},
])('$name started the app', async started => {
  const {notice = 'MissedCall', push = 'Call', link = 'https://a.example/'} = started;
  const messageOf = (Type: string | null) =>
    Type && {id: '1', messageId: '1', title: '', data: {Type}};
  jest.mocked(notices.getInitialNotice).mockResolvedValue(messageOf(notice) || null);
  jest.mocked(pushMessages.getInitialMessage).mockResolvedValue(messageOf(push) || null);
  jest.mocked(links.getInitialLink).mockResolvedValue(link);
  expect((await getInitialExternalTrigger())?.type).toBe(started.type);
});
