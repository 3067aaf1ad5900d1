import {memo, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {userTenantPermissionSelector} from '@/core/permissions/permissionChecks';
import {TenantPermission} from '@/core/permissions/permissionCodes';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {calendarRequests} from '../calendarRequests';
import {useTellOwnChange} from '../ownChanges';
import type {CalendarEventSummary} from '../records/calendarRecords';
import {MainCalendarItem} from './MainCalendarItem';

const mayChangeAllSelector = userTenantPermissionSelector(TenantPermission.AllCalendarEventsAccess);

type MainCalendarItemContainerProps = {
  event: CalendarEventSummary;
  /** "2025-03-07" */
  selectedDay: string;
  onEdit: (event: CalendarEventSummary) => void;
  onChangeOwner: (event: CalendarEventSummary) => void;
};

export const MainCalendarItemContainer = memo(
  ({event, selectedDay, onEdit, onChangeOwner}: MainCalendarItemContainerProps) => {
    const {calendarOwnerId, id, userId} = event;
    const dispatch = useAppDispatch();
    const apiFetch = useApiFetch();
    const tellOwnChange = useTellOwnChange();
    const {isOfflineMode} = useOffline();
    const mayChangeAll = useAppSelector(mayChangeAllSelector);
    const isOwn = useAppSelector(currentUserIdSelector) === userId;

    const [isDeleting, setIsDeleting] = useState(false);

    const deleteEvent = async () => {
      setIsDeleting(true);
      try {
        await apiFetch(calendarRequests.deleteCalendarEventRequest(calendarOwnerId, id));
        showAlert('', 'Event has been successfully deleted');
        tellOwnChange();
      } catch (failure) {
        console.warn('An event was not deleted', failure);
        dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
      }
      setIsDeleting(false);
    };

    return (
      <MainCalendarItem
        event={event}
        isOffline={isOfflineMode}
        isDeleting={isDeleting}
        mayChange={mayChangeAll || isOwn}
        onOpen={() =>
          navigateToRoute(routes.CalendarSelectedEvent, {calendarOwnerId, eventId: id, selectedDay})
        }
        onDelete={() =>
          showAlert('', 'Event will be deleted. Are you sure?', [
            {text: 'Yes', onPress: deleteEvent},
            {text: 'No'},
          ])
        }
        onEdit={() => onEdit(event)}
        onChangeOwner={mayChangeAll ? () => onChangeOwner(event) : undefined}
      />
    );
  },
);
