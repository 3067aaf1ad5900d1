import pluralize from 'pluralize';
import {useRef, useState} from 'react';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {SessionSearchModal} from '@/sessions/search/SessionSearchModal';
import type {SessionListEntry} from '@/sessions/state/sessionListRecords';
import {isCreateSessionAvailableSelector} from '@/sessions/state/sessionsSelectors';
import {useToggle} from '@/ui/hooks/useToggle';
import {CalendarAttachSession} from './CalendarAttachSession';
import {useFoundSessions} from './useFoundSessions';
import {useNewSession} from './useNewSession';

type CalendarAttachSessionContainerProps = {
  currentSession: SessionListEntry | null;
  /** Of the event's attendees. */
  participantIds?: number[];
  onChangeSession: (session: SessionListEntry | null) => void;
  /** A session is being made for the event, which must not be saved without it. */
  onAwaitSession: (isAwaited: boolean) => void;
};

const mayCreateSelector = isCreateSessionAvailableSelector({isMainFolder: true});

/** The session in which an event takes place: one that is there, or a new one. */
export const CalendarAttachSessionContainer = ({
  currentSession,
  participantIds,
  onChangeSession,
  onAwaitSession,
}: CalendarAttachSessionContainerProps) => {
  const {sessionsNavbarTitle: sessionsName = 'Sessions'} = useAppSelector(tenantSettingsSelector);
  const sessionName = pluralize.singular(sessionsName);
  const isAbleToCreateSession = useAppSelector(mayCreateSelector);
  const findNewSession = useNewSession();
  const [isSearching, openSearch, closeSearch] = useToggle();
  const [isAwaitingSession, setIsAwaitingSession] = useState(false);
  const [searchSessionText, setSearchSessionText] = useState('');
  const [isFiltering, setIsFiltering] = useState(false);
  const search = useFoundSessions({
    isOpen: isSearching,
    text: searchSessionText,
    participantIds: isFiltering ? participantIds : null,
  });

  /** Over a slow network the user may choose another one before the new one has come. */
  const isNewWanted = useRef(false);
  const awaitNew = (isAwaited: boolean) => {
    isNewWanted.current = isAwaited;
    onAwaitSession(isAwaited);
  };

  const attachCreated = async (contentId?: number, isActive?: boolean) => {
    if (contentId !== undefined && isActive && isNewWanted.current) {
      setIsAwaitingSession(true);
      const created = await findNewSession(contentId, `New ${sessionName}`);
      setIsAwaitingSession(false);
      if (isNewWanted.current) {
        onChangeSession(created);
      }
    }
    awaitNew(false);
  };

  return (
    <>
      <CalendarAttachSession
        sessionName={sessionName}
        session={currentSession}
        isAwaitingSession={isAwaitingSession}
        isAbleToCreateSession={isAbleToCreateSession}
        onStartCreating={() => awaitNew(true)}
        onCreate={attachCreated}
        onSearch={() => openSearch()}
        onRemove={() => onChangeSession(null)}
      />
      <SessionSearchModal
        isSearchSessionModalVisible={isSearching}
        onCloseSearchSessionModal={closeSearch}
        {...search}
        searchSessionText={searchSessionText}
        onChangeSearchSessionText={setSearchSessionText}
        onAddSession={session => {
          awaitNew(false);
          onChangeSession(session);
          closeSearch();
        }}
        isFiltering={isFiltering}
        toggleFiltering={() => setIsFiltering(!isFiltering)}
        sessionName={sessionName}
        sessionsName={sessionsName}
      />
    </>
  );
};
