/*
 * Checks both ways through `skipInOffline`: offline the action must not run and exactly one notice
 * appears, online its result comes back and no notice does. The offline cases differ in whether
 * the tenant allows offline work and whether the screen brings its own words.
 */
import {renderHook} from '@testing-library/react-native';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {useOffline} from './useOffline';

const switchOff =
  'This action is not available in Offline Mode. \n Go to Settings to switch it off.';

// An empty message counts as none, so the general text takes its place. Without offline work for
// the tenant even 'Sync first' is passed over.
it.each([
  {isOfflineAvailable: true, message: 'Sync first', notice: 'Sync first'},
  {isOfflineAvailable: true, message: '', notice: switchOff},
  {
    isOfflineAvailable: false,
    message: 'Sync first',
    notice: 'This action is not available offline.',
  },
])(
  'offline, tenant allows it: $isOfflineAvailable: says "$notice"',
  ({message, notice, ...tenant}) => {
    const {wrapper, notices} = createOfflineTestStore({isOffline: true, ...tenant});
    const {result} = renderHook(useOffline, {wrapper});
    const action = jest.fn();
    expect(result.current.skipInOffline(action, message)).toBeUndefined();
    expect(action).not.toHaveBeenCalled();
    expect(notices).toEqual([notice]);
  },
);

it('online it runs the action and hands its result back', () => {
  const {wrapper, notices} = createOfflineTestStore();
  const {result} = renderHook(useOffline, {wrapper});
  expect(result.current.skipInOffline(() => 'sent', 'Sync first')).toBe('sent');
  expect(notices).toEqual([]);
});
