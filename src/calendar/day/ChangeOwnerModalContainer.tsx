import {useCallback, useEffect, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {useAppDispatch} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {useOffline} from '@/ui/hooks/useOffline';
import type {FoundUser} from '@/users/search';
import {calendarRequests} from '../calendarRequests';
import {useTellOwnChange} from '../ownChanges';
import {
  type CalendarEventSummary,
  changeOwnerModalUserMapper,
  type EventOwnerUser,
} from '../records/calendarRecords';
import {ChangeOwnerModal} from './ChangeOwnerModal';
import {useEventDetails} from './useEventDetails';

type ChangeOwnerModalContainerProps = {
  event: CalendarEventSummary;
  isVisible: boolean;
  close: () => void;
};

/** Hands an event over to another user. */
export const ChangeOwnerModalContainer = ({
  event,
  isVisible,
  close,
}: ChangeOwnerModalContainerProps) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const tellOwnChange = useTellOwnChange();
  const {skipInOffline} = useOffline();
  const details = useEventDetails({event, isVisible, close});
  const latestDetails = useLatest(details);
  const [chosenOwner, setChosenOwner] = useState<EventOwnerUser>();
  /** Each opening has its own: a late answer closes no other. */
  const [sentDetails, setSentDetails] = useState<typeof details>();
  const owner = details?.User;
  useEffect(() => setChosenOwner(owner ? changeOwnerModalUserMapper(owner) : undefined), [owner]);

  const choose = useCallback(([user]: FoundUser[]) => {
    // The search calls this with an empty list when it opens.
    if (user) {
      setChosenOwner(changeOwnerModalUserMapper(user));
    }
  }, []);

  const submit = async (newOwner: number) => {
    setSentDetails(details);
    try {
      await apiFetch(
        calendarRequests.changeEventOwnerRequest({
          // Of a busy block the list doesn't tell the owner.
          calendarOwnerId: event.userId || owner?.Id || event.calendarOwnerId,
          newEventOwnerId: newOwner,
          eventId: event.id,
        }),
      );
      tellOwnChange();
    } catch (failure) {
      console.warn('An event was not handed over', failure);
      dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
    }
    if (latestDetails.current === details) {
      close();
    }
  };

  return (
    <ChangeOwnerModal
      isVisible={isVisible}
      close={close}
      isLoading={!details}
      owner={chosenOwner}
      onSelectedUsersChange={choose}
      isSending={details !== undefined && details === sentDetails}
      // Of a busy block the owner isn't known: without a choice there is nothing to send.
      onSubmit={() => (chosenOwner ? skipInOffline(() => submit(chosenOwner.Id)) : close())}
    />
  );
};
