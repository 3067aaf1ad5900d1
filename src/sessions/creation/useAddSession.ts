import {useEffect, useRef} from 'react';
import {isUnanswered} from '@/core/api/apiErrors';
import {timeLimits} from '@/core/api/timeLimits';
import {readTime} from '@/core/helpers/dates';
import {isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {type NewSession, sessionListRequests} from '../requests/sessionListRequests';
import type {ServerSession} from '../state/sessionListRecords';

/** The service tells the time in whole seconds. */
const CLOCK_STEP = 1000;
/** What was made later came out of something else. The answer that tells it takes its time as well. */
const LONGEST_CREATION = 2 * timeLimits.call;

/**
 * Lets the service make a session and gives its id. An answer can be lost after the service has acted:
 * then the session is looked for, also before the same one is asked for again.
 */
export const useAddSession = () => {
  const {getState, subscribe} = useAppStore();
  const apiFetch = useApiFetch();
  /** Nobody knows what became of this one. */
  const unanswered = useRef<{wanted: string; startedAt: number}>(undefined);
  useEffect(
    () =>
      subscribe(() => {
        if (isContentOpenedSelector(getState())) {
          // Who has worked in a session since then wants another one, also of the same name.
          unanswered.current = undefined;
        }
      }),
    [getState, subscribe],
  );

  const findMade = async ({Description: name}: NewSession, startedAt: number) => {
    const currentUserId = currentUserIdSelector(getState());
    const {data, date = ''} = await apiFetch(
      sessionListRequests.getSessionListWithFilteringRequest({currentUserId}),
    );
    // A phone's clock can be hours off.
    const lead = Date.now() - (Date.parse(date) || Date.now());
    return (data as ServerSession[]).find(({Description, CreatedOn}) => {
      const time = readTime(CreatedOn) + lead - startedAt;
      const isSameName = !name || Description?.trim() === name.trim();
      return isSameName && time >= -CLOCK_STEP && time < LONGEST_CREATION;
    })?.Id;
  };

  const create = async (session: NewSession, wanted: string) => {
    const startedAt = Date.now();
    try {
      const {data} = await apiFetch(sessionListRequests.addSessionRequest(session));
      return (data as {ContentId: number}).ContentId;
    } catch (failure) {
      if (isUnanswered(failure)) {
        unanswered.current = {wanted, startedAt};
        const id = await findMade(session, startedAt);
        if (id) {
          return id;
        }
      }
      throw failure;
    }
  };

  return async (session: NewSession) => {
    const wanted = JSON.stringify(session);
    const earlier = unanswered.current;
    const made =
      earlier?.wanted === wanted ? await findMade(session, earlier.startedAt) : undefined;
    const id = made ?? (await create(session, wanted));
    unanswered.current = undefined;
    return id;
  };
};
