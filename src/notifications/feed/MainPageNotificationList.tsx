import {type ComponentType, useCallback, useState} from 'react';
import {useToggle} from '@/ui/hooks/useToggle';
import {MainPageNotificationListView} from './MainPageNotificationListView';
import {NotificationsFilter} from './NotificationsFilter';
import {useNotificationFeed} from './useNotificationFeed';

export type NotificationListHeaderProps = {
  /** Changes with each pull: what the header shows is then out of date, too. */
  refreshHeaderControl: boolean;
  openFilterModal: () => void;
};

type MainPageNotificationListProps = {
  /** Scrolls with the notifications, above them. */
  Header: ComponentType<NotificationListHeaderProps>;
};

/** The feed on the home page. The whole page is this one list. */
export const MainPageNotificationList = ({Header}: MainPageNotificationListProps) => {
  const [isFilterVisible, openFilter, closeFilter] = useToggle();
  const [refreshHeaderControl, setRefreshHeaderControl] = useState(false);
  const {isNarrowed, onRefresh, ...feed} = useNotificationFeed({onNews: refresh => refresh(true)});

  const onPull = () => {
    setRefreshHeaderControl(flag => !flag);
    if (!isNarrowed) {
      void onRefresh();
    }
  };
  const openFilterModal = useCallback(() => openFilter(), [openFilter]);

  return (
    <>
      <MainPageNotificationListView
        {...feed}
        onRefresh={onPull}
        onRetry={() => onRefresh()}
        header={
          <Header refreshHeaderControl={refreshHeaderControl} openFilterModal={openFilterModal} />
        }
      />
      <NotificationsFilter isVisible={isFilterVisible} onClose={closeFilter} />
    </>
  );
};
