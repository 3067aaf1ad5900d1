import type {ReactElement} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {PullToRefresh} from '@/platform/pullToRefresh';
import Text from '@/ui/components/display/Text';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import type {RemoveFromFeed} from '../externalNotificationsActions';
import type {ExternalNotification} from '../records/externalNotification';
import {FEED_ERROR_MESSAGE, NO_NOTIFICATIONS_MESSAGE} from './feedMessages';
import {NotificationList} from './NotificationList';

type MainPageNotificationListViewProps = {
  notifications: ExternalNotification[];
  isFailed: boolean;
  isProcessing: boolean;
  isRefreshing: boolean;
  header: ReactElement;
  onRemove: RemoveFromFeed;
  /** The user has pulled the page down. */
  onRefresh: () => void;
  onRetry: () => void;
  onEndReached?: () => void;
};

export const MainPageNotificationListView = ({
  notifications,
  isFailed,
  isProcessing,
  isRefreshing,
  header,
  onRemove,
  onRefresh,
  onRetry,
  onEndReached,
}: MainPageNotificationListViewProps) => {
  const {primary} = useTheme().colors;
  const isIdle = !isProcessing && !isRefreshing;
  return (
    <PullToRefresh isRefreshing={isRefreshing} onRefresh={onRefresh}>
      {refreshControl => (
        <NotificationList
          notifications={notifications}
          isMainPageNotification
          onRemove={onRemove}
          refreshControl={refreshControl}
          onEndReached={onEndReached}
          ListHeaderComponent={header}
          ListEmptyComponent={
            isIdle ? (
              <View style={styles.card}>
                {isFailed ? (
                  <ErrorMessageWithRetry message={FEED_ERROR_MESSAGE} onRety={onRetry} />
                ) : (
                  <Text heading={3} style={styles.empty}>
                    {NO_NOTIFICATIONS_MESSAGE}
                  </Text>
                )}
              </View>
            ) : null
          }
          ListFooterComponent={
            isProcessing ? (
              <View style={styles.loading}>
                <ActivityIndicator
                  size="large"
                  color={toInk(primary)}
                  accessibilityLabel="Loading"
                />
              </View>
            ) : null
          }
        />
      )}
    </PullToRefresh>
  );
};

// The page has the tenant's colour or picture behind it: all that is to be read stands on white.
const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    marginHorizontal: 20,
    marginVertical: 8,
    padding: 16,
    borderRadius: 6,
    backgroundColor: palette.surface,
  },
  empty: {textAlign: 'center'},
  loading: {
    alignSelf: 'center',
    margin: 12,
    padding: 8,
    borderRadius: 30,
    backgroundColor: palette.surface,
  },
});
