import type {ReactElement, RefObject} from 'react';
import {ActivityIndicator, type RefreshControlProps, StyleSheet, View} from 'react-native';
import {PullToRefresh} from '@/platform/pullToRefresh';
import {FilterButton} from '@/ui/components/buttons';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {AppHeader} from '@/ui/components/headers';
import type {RowListRef} from '@/ui/components/layout/RowList';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import type {RemoveFromFeed} from '../externalNotificationsActions';
import {FEED_ERROR_MESSAGE, NO_NOTIFICATIONS_MESSAGE} from '../feed/feedMessages';
import {NotificationList} from '../feed/NotificationList';
import type {ExternalNotification} from '../records/externalNotification';

type NotificationsProps = {
  notifications: ExternalNotification[];
  listRef: RefObject<RowListRef<ExternalNotification> | null>;
  /** The filter lets only some of them through. */
  isNarrowed: boolean;
  isFailed: boolean;
  isProcessing: boolean;
  isRefreshing: boolean;
  onRefresh: () => void;
  onRemove: RemoveFromFeed;
  onEndReached?: () => void;
  /** Only where the edition has a filter. */
  onOpenFilter?: () => void;
};

const NoNotifications = () => (
  <View style={styles.empty}>
    <View style={styles.circle}>
      <Icon type="material-community" name="bell" size={150} color="#fff" />
    </View>
    <Text heading={3}>{NO_NOTIFICATIONS_MESSAGE}</Text>
  </View>
);

export const Notifications = ({
  notifications,
  listRef,
  isNarrowed,
  isFailed,
  isProcessing,
  isRefreshing,
  onRefresh,
  onRemove,
  onEndReached,
  onOpenFilter,
}: NotificationsProps) => {
  const {primary} = useTheme().colors;
  const isIdle = !isProcessing && !isRefreshing;

  const renderList = (refreshControl?: ReactElement<RefreshControlProps>) => (
    <NotificationList
      ref={listRef}
      notifications={notifications}
      isMainPageNotification={false}
      onRemove={onRemove}
      refreshControl={refreshControl}
      onEndReached={onEndReached}
      ListEmptyComponent={
        isIdle ? (
          isFailed ? (
            <ErrorMessageWithRetry
              message={FEED_ERROR_MESSAGE}
              onRety={() => onRefresh()}
              style={styles.error}
            />
          ) : (
            <NoNotifications />
          )
        ) : null
      }
    />
  );

  return (
    <View style={styles.screen}>
      <AppHeader
        title="Notifications"
        additionalRight={
          onOpenFilter && <FilterButton isHighlighted={isNarrowed} onPress={onOpenFilter} />
        }
      />
      {isNarrowed ? (
        <View style={styles.list}>{renderList()}</View>
      ) : (
        <PullToRefresh isRefreshing={isRefreshing} onRefresh={() => onRefresh()}>
          {renderList}
        </PullToRefresh>
      )}
      {isProcessing && (
        <View style={styles.loading} pointerEvents="none">
          <ActivityIndicator size="large" color={toInk(primary)} accessibilityLabel="Loading" />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  list: {flex: 1},
  empty: {alignItems: 'center', gap: 24, paddingVertical: 60, paddingHorizontal: 20},
  circle: {
    width: 200,
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 100,
    backgroundColor: '#1471EB',
  },
  error: {paddingTop: 60},
  loading: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
