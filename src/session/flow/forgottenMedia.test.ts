import {runSaga, stdChannel} from 'redux-saga';
import {discardWaitingWork, openSession} from '@/core/actions/sessionActions';
import {files} from '@/platform/files';
import {forgottenMediaSaga} from './forgottenMediaSaga';

jest.mock('@/platform/files', () => ({
  files: {
    documentsPath: 'file:///docs',
    exists: async () => true,
    list: jest.fn(),
    remove: jest.fn(),
  },
}));
jest.mock('@/platform/crashReports', () => ({crashReports: {}}));

it('removes what no queue names, however the phone writes the names', async () => {
  const waiting = [
    'photo.jpg',
    'Roof%20plan-2.pdf',
    'Gr%C3%B6%C3%9Fe.pdf',
    '100%25%20%22new%22.jpg',
    'a "b".jpg',
  ];
  const listed = ['photo.jpg', 'Roof plan-2.pdf', 'Gro\u0308ße.pdf', '100% "new".jpg', 'a "b".jpg'];
  jest.mocked(files.list).mockResolvedValue([...listed, 'forgotten.jpg']);
  const pagesQueue = waiting.map(name => ({path: `[DOCUMENTS_PATH]/mediaTemp/${name}`}));
  const channel = stdChannel();
  const getState = () => ({session: {queues: {pagesQueue}, parkedWork: []}});
  runSaga({channel, dispatch: channel.put, getState}, forgottenMediaSaga);
  const settle = () => new Promise(resolve => setTimeout(resolve, 5));
  const removed = () => jest.mocked(files.remove).mock.calls.flat();
  channel.put(openSession({contentId: 5}));
  await settle();
  expect(removed()).toEqual(['file:///docs/mediaTemp/forgotten.jpg']);

  jest.mocked(files.list).mockResolvedValue([...listed, 'discarded.jpg']);
  channel.put(openSession({contentId: 6}));
  await settle();
  expect(removed()).toHaveLength(1);
  channel.put(discardWaitingWork());
  await settle();
  expect(removed().slice(1)).toEqual(['file:///docs/mediaTemp/discarded.jpg']);
});
