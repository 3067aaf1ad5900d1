import {act, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {resetAppData, setOfflineModeRequest, setOnlineModeRequest} from '@/core/actions/appActions';
import {apiFetch} from '@/core/api/apiFetch';
import {setTimeZone} from '@/testing/setTimeZone';
import {startStore} from '@/testing/startStore';
import MaintenanceBannerContainer from './MaintenanceBannerContainer';
import {writeLocalTimes} from './writeLocalTimes';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  setTimeZone('Europe/Helsinki');
});
afterEach(() => setTimeZone());

const start = (time: string) => `<startDateTime>${time}</startDateTime>`;
const end = (time: string) => `<endDateTime>${time}</endDateTime>`;

it.each([
  [
    `From ${start('05.03.2025 12:30')} to ${end('05.03.2025 23:05')}, and ${start('01.07.2025 00:00')}`,
    'From March 05 14:30 to March 06 01:05, and July 01 03:00',
  ],
  [
    `From ${start('tonight')} on, or ${start('31.02.2025 12:30')}`,
    'From tonight on, or 31.02.2025 12:30',
  ],
  [start('05.03.2025\n12:30'), start('05.03.2025\n12:30')],
  ['No times at all', 'No times at all'],
])('writes the marked times of "%s" in the time of the phone', (message, text) => {
  expect(writeLocalTimes(message).replaceAll('\u00A0', ' ')).toBe(text);
});

it('asks when it is built and when the network is back; only an answer changes the message', async () => {
  const store = startStore({state: {maintenanceBanner: {maintenanceMessage: 'Old news'}}});
  const change = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(async () => actions.forEach(action => void store.dispatch(action)));
  jest.mocked(apiFetch).mockRejectedValueOnce(new Error('500'));
  render(
    <Provider store={store}>
      <MaintenanceBannerContainer />
    </Provider>,
  );
  await change();
  expect(screen.getByText('Old news')).toBeTruthy();

  jest.mocked(apiFetch).mockResolvedValueOnce({status: 200, data: 'New news'});
  await change(setOfflineModeRequest());
  expect(apiFetch).toHaveBeenCalledTimes(1);
  await change(setOnlineModeRequest());
  expect(screen.getByText('New news')).toBeTruthy();

  await change(resetAppData());
  expect(screen.toJSON()).toBeNull();
});
