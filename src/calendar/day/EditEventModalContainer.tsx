import {useEffect, useMemo} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {isBillingEnabledSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {sessionsSettingsSelector} from '@/sessions/state/sessionsSelectors';
import {useLatest} from '@/ui/hooks/useLatest';
import {useNewDraft} from '../form/draft';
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
  const {getState, dispatch} = useAppStore();
  const details = useEventDetails({event, isVisible, close});
  const {draft, whileOpen} = useNewDraft(details);
  const latestClose = useLatest(close);
  // Of a private event the form would know nothing, and saving it would empty it and show it to all.
  const isHidden = details?.UserId === 0;
  useEffect(() => {
    if (isHidden) {
      dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
      latestClose.current();
    }
  }, [isHidden, dispatch, latestClose]);
  const loadedEvent = useMemo(() => {
    if (!details || isHidden) {
      return undefined;
    }
    const state = getState();
    return calendarEventMapper(
      details,
      event,
      currentUserIdSelector(state),
      isBillingEnabledSelector(state),
      sessionsSettingsSelector(state).SingleSessionActivationsLimit,
    );
  }, [details, isHidden, event, getState]);
  return (
    <EditEventModalComponent
      isVisible={isVisible}
      title={event.title}
      event={loadedEvent}
      close={close}
      onSaved={whileOpen(close)}
      draft={draft}
    />
  );
};
