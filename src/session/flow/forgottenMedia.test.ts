import {runSaga, stdChannel} from 'redux-saga';
import {openSession} from '@/core/actions/sessionActions';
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
  const task = runSaga({channel, dispatch: channel.put, getState}, forgottenMediaSaga);
  channel.put(openSession({contentId: 5}));
  await task.toPromise();
  expect(jest.mocked(files.remove).mock.calls).toEqual([['file:///docs/mediaTemp/forgotten.jpg']]);
});
