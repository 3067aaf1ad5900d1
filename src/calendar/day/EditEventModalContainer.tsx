import {useMemo} from 'react';
import {isBillingEnabledSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {sessionsSettingsSelector} from '@/sessions/state/sessionsSelectors';
import {type CalendarEventSummary, calendarEventMapper} from '../records/calendarRecords';
import {EditEventModalComponent} from './EditEventModalComponent';
import {useEventDetails} from './useEventDetails';

type EditEventModalContainerProps = {
  event: CalendarEventSummary;
  isVisible: boolean;
  close: () => void;
};

export const EditEventModalContainer = ({
  event,
  isVisible,
  close,
}: EditEventModalContainerProps) => {
  const {getState} = useAppStore();
  const details = useEventDetails({event, isVisible, close});
  const loadedEvent = useMemo(() => {
    const state = getState();
    return (
      details &&
      calendarEventMapper(
        details,
        event,
        currentUserIdSelector(state),
        isBillingEnabledSelector(state),
        sessionsSettingsSelector(state).SingleSessionActivationsLimit,
      )
    );
  }, [details, event, getState]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each loaded event begins with a new one
  const draft = useMemo(() => ({}), [details]);
  return (
    <EditEventModalComponent
      isVisible={isVisible}
      title={event.title}
      event={loadedEvent}
      close={close}
      draft={draft}
    />
  );
};
