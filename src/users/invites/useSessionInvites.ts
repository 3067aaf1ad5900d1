/*
 * Loads the invitations of one session and keeps the list in step with local changes. An effect
 * asks the service when the list is shown, when the session changes or when reload raises the
 * attempt counter. Added, removed or edited invites are applied to the held list without asking
 * again.
 */
import {useCallback, useEffect, useMemo, useState} from 'react';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useFollowedList} from '@/ui/hooks/useFollowedList';
import {invitesRequests} from '../invitesRequests';
import {type SessionInvite, sessionInvitesListMapper} from './sessionInvite';

/** The invitations to a session, asked for anew whenever `isShown` turns on. */
export const useSessionInvites = (contentId: number | undefined, isShown: boolean) => {
  const apiFetch = useApiFetch();
  const {list: invites, expectList, changeList} = useFollowedList<SessionInvite>();
  const [status, setStatus] = useState<'loading' | 'failed' | 'known'>('loading');
  const [attempt, setAttempt] = useState(0);
  const reload = useCallback(() => setAttempt(number => number + 1), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks anew
  useEffect(() => {
    // With nothing to ask for, the status stays as it was, which is 'loading' at the start.
    if (!isShown || contentId === undefined) {
      return;
    }
    // Belongs to this run of the effect. If contentId goes from 5 to 6 before the answer for 5
    // arrives, the cleanup sets it to false and that late answer changes neither list nor status.
    let isLatest = true;
    // Taken before the request goes out, so that it marks the moment of asking and not that of the
    // answer.
    const show = expectList();
    setStatus('loading');
    apiFetch(invitesRequests.getSessionInvitesListRequest(contentId)).then(
      ({data}) => {
        if (isLatest) {
          show(sessionInvitesListMapper(data));
          setStatus('known');
        }
      },
      failure => {
        console.debug('The invitations did not come', failure);
        if (isLatest) {
          // What was there before stays.
          setStatus('failed');
        }
      },
    );
    return () => {
      isLatest = false;
    };
  }, [apiFetch, contentId, isShown, expectList, attempt]);

  // Memoized so that the three functions keep their identity between renders as long as changeList
  // does.
  const changes = useMemo(
    () => ({
      // A list that was loaded meanwhile may hold them already.
      addInvites: (added: SessionInvite[]) =>
        changeList(held => [
          ...held.filter(({id}) => !added.some(invite => invite.id === id)),
          ...added,
        ]),
      removeInvite: (id: number) => changeList(held => held.filter(invite => invite.id !== id)),
      changeInvite: (id: number, fields: Partial<SessionInvite>) =>
        changeList(held =>
          held.map(invite => (invite.id === id ? {...invite, ...fields} : invite)),
        ),
    }),
    [changeList],
  );
  return {invites, status, reload, ...changes};
};

export type SessionInvites = ReturnType<typeof useSessionInvites>;
