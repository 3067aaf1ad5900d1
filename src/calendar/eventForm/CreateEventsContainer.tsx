import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {CalendarEventTypes} from '../records/calendarCodes';
import {CreateEvents} from './CreateEvents';

type CreateEventsContainerProps = {
  route: {params: {/** The day that was chosen in the calendar. */ currentDate: string}};
};

const CreateEventsContainer = ({route}: CreateEventsContainerProps) => {
  const navigation = useNavigation();
  const [eventType, setEventType] = useState(CalendarEventTypes.Event);
  return (
    <CreateEvents
      isOffline={useAppSelector(isOfflineModeSelector)}
      currentDate={route.params.currentDate}
      eventType={eventType}
      onPickEventType={setEventType}
      // Of this screen: the service may answer when the user is elsewhere.
      onClose={() => navigation.goBack()}
      goToCalendar={() => navigateToRoute(routes.MainCalendar)}
    />
  );
};

export default CreateEventsContainer;
