import {useNavigation} from '@react-navigation/native';
import {useRef} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {isUnanswered} from '@/core/api/apiErrors';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {CONNECT_ERROR_MESSAGE} from '@/core/messages';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import type {RowListRef} from '@/ui/components/layout/RowList';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {NotificationsFilter} from '../feed/NotificationsFilter';
import {useNotificationFeed} from '../feed/useNotificationFeed';
import type {ExternalNotification} from '../records/externalNotification';
import {notificationsFiltersSelector} from '../records/notificationNames';
import {Notifications} from './Notifications';

/** All that the service has to tell the user. */
const NotificationsContainer = () => {
  const dispatch = useAppDispatch();
  const {isOfflineMode} = useOffline();
  const navigation = useNavigation();
  const currentFilters = useAppSelector(notificationsFiltersSelector);
  const [isFilterVisible, openFilter, closeFilter] = useToggle();
  const listRef = useRef<RowListRef<ExternalNotification>>(null);

  const onNews = (refresh: () => void) => {
    listRef.current?.scrollToOffset({offset: 0});
    refresh();
  };

  const onFailure = (failure: unknown) => {
    // From another screen the user didn't ask for the feed.
    if (!navigation.isFocused()) {
      return;
    }
    const text = isUnanswered(failure) ? CONNECT_ERROR_MESSAGE : getServiceMessage(failure);
    if (isOfflineMode) {
      dispatch(addNotification({text}));
    } else {
      showAlert('', text);
    }
  };

  const feed = useNotificationFeed({onNews, onFailure});
  return (
    <>
      <Notifications
        {...feed}
        // Another choice is another list, which begins at its top.
        key={currentFilters.join()}
        listRef={listRef}
        onOpenFilter={getGlobalConfig()?.isNotificationsFilterVisible ? openFilter : undefined}
      />
      <NotificationsFilter isVisible={isFilterVisible} onClose={closeFilter} />
    </>
  );
};

export default NotificationsContainer;
