import {memo} from 'react';
import {
  isOfflineModeSelector,
  isSignalRConnectedSelector,
} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {StatusDot} from './StatusDot';

const IndicatorColor = {
  Offline: '#616161',
  IsConnecting: '#FFE920',
  Online: '#3BC638',
};

/** Tells by its colour whether the app is offline, connecting or live. */
export const OfflineIndicator = memo(() => {
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const isConnected = useAppSelector(isSignalRConnectedSelector);
  if (isOfflineMode) {
    return <StatusDot color={IndicatorColor.Offline} accessibilityLabel="Offline" />;
  }
  return isConnected ? (
    <StatusDot color={IndicatorColor.Online} accessibilityLabel="Online" />
  ) : (
    <StatusDot color={IndicatorColor.IsConnecting} accessibilityLabel="Connecting" />
  );
});
