import {useEffect, useMemo, useRef} from 'react';
import {getTotalNotificationsCountRequest} from '@/core/actions/notificationActions';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {UNAVAILABLE_ACTION_MESSAGE} from '@/core/messages';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {
  notificationNewsCountSelector,
  removedNotificationsSelector,
} from '@/core/selectors/externalNotificationsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useAndvancedInfiniteScroll} from '@/ui/hooks/useAndvancedInfiniteScroll';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToday} from '@/ui/hooks/useToday';
import {externalNotificationsRequests} from '../externalNotificationsRequests';
import {notificationsMapper, type ServerNotification} from '../records/externalNotification';
import {markDays} from '../records/markDays';
import {
  allNotificationFilters,
  filterNotifications,
  notificationsFiltersSelector,
} from '../records/notificationNames';
import {isRowShown} from '../rows/notificationRows';

const PAGE_SIZE = 100;

type FeedEvents = {
  /** Something new has come, or may have. */
  onNews: (refresh: (isSilent?: boolean) => void) => void;
  onFailure?: (failure: unknown) => void;
};

/** What a feed shows of the user's notifications, as the user has filtered them. */
export const useNotificationFeed = (events: FeedEvents) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const currentFilters = useAppSelector(notificationsFiltersSelector);
  const tenantSettings = useAppSelector(tenantSettingsSelector);
  const latestEvents = useLatest(events);

  const getItems = async (pageNumber: number) => {
    try {
      const {data} = await apiFetch(
        externalNotificationsRequests.getNotificationsRequest(pageNumber, PAGE_SIZE),
      );
      // What was cleared on another phone counts no more.
      if (pageNumber === 1) {
        dispatch(getTotalNotificationsCountRequest());
      }
      return notificationsMapper((data || []) as ServerNotification[]);
    } catch (failure) {
      latestEvents.current.onFailure?.(failure);
    }
  };

  const {entityList, onRefresh, loadNextItems, removeItemsAfterPageWithRemovedItem, ...paging} =
    useAndvancedInfiniteScroll({
      getItems,
      pageSize: PAGE_SIZE,
      currentFilters,
      offlineErrorMessage: UNAVAILABLE_ACTION_MESSAGE,
    });

  // Below another screen this effect waits until the feed shows again.
  const newsCount = useAppSelector(notificationNewsCountSelector);
  const knownNewsCount = useRef(newsCount);
  useEffect(() => {
    if (knownNewsCount.current !== newsCount) {
      knownNewsCount.current = newsCount;
      latestEvents.current.onNews(onRefresh);
    }
  }, [newsCount, onRefresh, latestEvents]);

  useSignalr(
    signalrEvents.onDeleteNotification,
    ({InvitationId}: {InvitationId: number}) =>
      removeItemsAfterPageWithRemovedItem(({invitationId}) => invitationId === InvitationId),
    [removeItemsAfterPageWithRemovedItem],
  );

  // The home page lists what the user has sent away on the other feed. Once online it loads anew anyway.
  const {isOfflineMode} = useOffline();
  const removed = useAppSelector(removedNotificationsSelector);
  const knownRemovals = useRef(removed.length);
  useEffect(() => {
    const unknown = removed.slice(knownRemovals.current);
    knownRemovals.current = removed.length;
    if (unknown.length > 0 && !isOfflineMode) {
      void removeItemsAfterPageWithRemovedItem(one => unknown.includes(one.notificationId));
    }
  }, [removed, isOfflineMode, removeItemsAfterPageWithRemovedItem]);

  const today = useToday();
  const notifications = useMemo(
    () =>
      markDays(filterNotifications(entityList, currentFilters), today).filter(notification =>
        isRowShown(notification, tenantSettings),
      ),
    [entityList, currentFilters, tenantSettings, today],
  );

  const isNarrowed = currentFilters.length < allNotificationFilters.length;
  return {
    isFailed: paging.isFailed,
    isProcessing: paging.isProcessing,
    isRefreshing: paging.isRefreshing,
    notifications,
    isNarrowed,
    onRefresh,
    // A narrowed feed is cut out of the first page, and grows no further.
    onEndReached: isNarrowed ? undefined : loadNextItems,
    onRemove: removeItemsAfterPageWithRemovedItem,
  };
};
