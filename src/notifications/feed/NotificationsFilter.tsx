import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import CheckboxModalFilterContainer from '@/ui/components/filter';
import {setNotificationsFilters} from '../externalNotificationsActions';
import {allNotificationFilters, notificationsFiltersSelector} from '../records/notificationNames';

type NotificationsFilterProps = {isVisible: boolean; onClose: () => void};

/** The sheet on which the user chooses what the feeds show. */
export const NotificationsFilter = ({isVisible, onClose}: NotificationsFilterProps) => {
  const dispatch = useAppDispatch();
  return (
    <CheckboxModalFilterContainer
      isVisible={isVisible}
      items={allNotificationFilters}
      currentFilters={useAppSelector(notificationsFiltersSelector)}
      onChange={filters => dispatch(setNotificationsFilters(filters))}
      onCloseModal={onClose}
    />
  );
};
