import {getRecordingNotice} from './recordingSteps';

test.each([
  // Begins, and is stopped later
  ['PENDING', 'READY', 'Recording is preparing'],
  ['PROCESSING', 'READY', 'Recording is started'],
  ['PENDING', 'PROCESSING', undefined],
  ['PROCESSING', 'PROCESSING', undefined],
  ['READY', 'PROCESSING', 'Recording is stopped'],
  // The service didn't take it up
  ['READY', 'READY', undefined],
  ['ERROR', 'READY', 'Something went wrong... Try again'],
  ['PAUSE', 'PROCESSING', undefined],
])('%s after %s says: %s', (status, settled, notice) => {
  expect(getRecordingNotice(status, settled)).toBe(notice);
});
