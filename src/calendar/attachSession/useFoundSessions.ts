/*
 * Searches the session list whenever the text, the participants, the user or the open state
 * changes, and returns the last list found with a flag for a search in progress. Each run of the
 * effect waits for a pause, sends one request and stores the mapped answer. The next run, or
 * unmounting, first drops the run before it, whether that is still waiting or already sent.
 * Offline nothing is sent, and the list found earlier stays.
 */
import {useEffect, useState} from 'react';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {sessionListRequests} from '@/sessions/requests/sessionListRequests';
import type {ServerSession, SessionListEntry} from '@/sessions/state/sessionListRecords';
import {sessionListMapper} from '@/sessions/state/sessionMapper';
import {useApiFetch} from '@/ui/hooks/useApiFetch';

/** Spares the service a search for each letter. */
const TYPING_PAUSE = 100;

type Search = {
  isOpen: boolean;
  text: string;
  /** Only sessions in which these take part. */
  participantIds?: number[] | null;
};

/** The user's own newest sessions that match. They are there when the user opens the search, and come anew. */
export const useFoundSessions = ({isOpen, text, participantIds}: Search) => {
  const apiFetch = useApiFetch();
  const currentUserId = useAppSelector(currentUserIdSelector);
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const [sessionsList, setSessionsList] = useState<SessionListEntry[]>([]);
  const [isSearching, setIsSearching] = useState(false);
  // As text, equal lists compare equal, so a parent that passes a new array with the same ids at
  // each render doesn't start a search each time. Undefined stays undefined, while null becomes
  // "null" and is parsed back to null.
  const participants = JSON.stringify(participantIds) as string | undefined;

  useEffect(() => {
    if (isOfflineMode) {
      return undefined;
    }
    const controller = new AbortController();
    const {signal} = controller;
    // Set before the pause, so the flag covers the wait as well as the request.
    setIsSearching(true);
    const search = async () => {
      const request = sessionListRequests.getSessionListWithFilteringRequest({
        currentUserId,
        participantIds: participants && JSON.parse(participants),
        searchSessionText: text.trim(),
      });
      try {
        const {data} = await apiFetch(request, signal);
        setSessionsList(sessionListMapper(data as ServerSession[]));
      } catch (failure) {
        // Searches run before the page opens, too: their failures aren't told.
        if (isOpen && !signal.aborted) {
          // A failure leaves the former list in place. A run that was aborted stays silent, since
          // its failure only means that a newer one took over.
          showAlert('', getServiceMessage(failure, APP_DEFAULT_ERROR_MESSAGE));
        }
      }
      // An aborted run must not clear the flag, which by then belongs to the run after it.
      if (!signal.aborted) {
        setIsSearching(false);
      }
    };
    const timer = setTimeout(search, TYPING_PAUSE);
    // With "a", "ab" and "abc" typed within 100 ms of each other, the timer is cleared twice and
    // only "abc" is sent. The abort is for a request that had already left.
    return () => {
      clearTimeout(timer);
      controller.abort();
    };
  }, [apiFetch, currentUserId, isOfflineMode, isOpen, participants, text]);

  // A run that is cut off by going offline leaves isSearching true, as nothing follows it to clear
  // it. The second condition hides that.
  return {sessionsList, isSearching: isSearching && !isOfflineMode};
};
