import {useEffect, useRef, useState} from 'react';
import type {ApiRequest} from '@/core/api/apiTypes';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {comparePrimitiveArrays} from '../attendees/comparePrimitiveArrays';
import {calendarRequests} from '../calendarRequests';
import type {SubscribedCalendar} from '../records/calendarRecords';
import {findCalendars} from './findCalendars';
import {SelectCalendarsModal} from './SelectCalendarsModal';

type SelectCalendarsContainerProps = {
  calendars: SubscribedCalendar[];
  shownOwners: number[];
  isLandscapePhone: boolean;
  isLoading: boolean;
  /** Shows these calendars and no others, and loads the list of calendars anew. */
  onChangeSelectCalendarsModal: (ownerIds: number[], droppedOwner?: number) => void;
};

/** The filter of the shown calendars. Here the user also follows others' calendars, and drops them. */
export const SelectCalendarsContainer = ({
  calendars,
  shownOwners,
  isLandscapePhone,
  isLoading,
  onChangeSelectCalendarsModal,
}: SelectCalendarsContainerProps) => {
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const userId = useAppSelector(currentUserIdSelector);
  const [isVisible, open, close] = useToggle();
  const [isAdding, openAdding, closeAdding] = useToggle();
  const [searchText, setSearchText] = useState('');
  /** Counts when the filter closes. */
  const [selection, setSelection] = useState(shownOwners);
  const latestSelection = useLatest(selection);
  /** Whose calendars the service is being asked for: a second press asks nothing. */
  const asked = useRef(new Set<number>());
  /** They leave the search at the press, long before a slow service answers. */
  const [added, setAdded] = useState<number[]>([]);
  const forgetAdded = (ownerId: number) => setAdded(ids => ids.filter(id => id !== ownerId));
  useEffect(() => setSelection(shownOwners), [shownOwners]);

  const askOnce = async (ownerId: number, request: ApiRequest, onSuccess: () => void) => {
    if (asked.current.has(ownerId)) {
      return;
    }
    asked.current.add(ownerId);
    try {
      await apiFetch(request);
      onSuccess();
    } catch (failure) {
      console.warn('A calendar was neither followed nor dropped', failure);
      forgetAdded(ownerId);
    }
    asked.current.delete(ownerId);
  };

  const subscribeToCalendar = (ownerId: number) => {
    if (calendars.some(({calendarOwnerId}) => calendarOwnerId === ownerId)) {
      showAlert('', 'You aready have this calendar');
      return;
    }
    setAdded([...added, ownerId]);
    void askOnce(ownerId, calendarRequests.subscribeToCalendarRequest(ownerId), () => {
      onChangeSelectCalendarsModal(latestSelection.current);
      showAlert('', 'Calendar has been successfully added');
    });
  };

  const unsubscribeFromCalendar = (ownerId: number) => {
    setSelection(selected => selected.filter(id => id !== ownerId));
    forgetAdded(ownerId);
    void askOnce(ownerId, calendarRequests.unsubscribeFromCalendarRequest(ownerId), () => {
      onChangeSelectCalendarsModal(latestSelection.current, ownerId);
      showAlert('', 'Calendar has been successfully removed');
    });
  };

  return (
    <SelectCalendarsModal
      isVisible={isVisible}
      open={() => skipInOffline(open)}
      close={() => {
        if (!comparePrimitiveArrays(selection, shownOwners)) {
          skipInOffline(() => onChangeSelectCalendarsModal(selection));
        }
        setSearchText('');
        close();
      }}
      {...findCalendars({calendars, userId, searchText})}
      isLandscapePhone={isLandscapePhone}
      isLoading={isLoading && calendars.length === 0}
      searchText={searchText}
      onSearch={setSearchText}
      selection={selection}
      onToggle={ownerId =>
        setSelection(
          selection.includes(ownerId)
            ? selection.filter(id => id !== ownerId)
            : [...selection, ownerId],
        )
      }
      onSelectOnly={ownerId => setSelection([ownerId])}
      onUnsubscribe={unsubscribeFromCalendar}
      adding={{
        isVisible: isAdding,
        open: () => openAdding(),
        close: closeAdding,
        excludedUsersIds: [...added, ...calendars.map(({calendarOwnerId}) => calendarOwnerId)],
        onSelectUser: ([user]) => subscribeToCalendar(user.Id),
      }}
    />
  );
};
