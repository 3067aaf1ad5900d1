import {useEffect, useMemo, useState} from 'react';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {invitesRequests} from '../invitesRequests';
import {type SessionInvite, sessionInvitesListMapper} from './sessionInvite';

/** The invitations to a session, asked for anew whenever `isShown` turns on. */
export const useSessionInvites = (contentId: number | undefined, isShown: boolean) => {
  const apiFetch = useApiFetch();
  const [invites, setInvites] = useState<SessionInvite[]>([]);
  const [isLoading, setIsLoading] = useState(false);

  useEffect(() => {
    if (!isShown || contentId === undefined) {
      return;
    }
    let isLatest = true;
    setIsLoading(true);
    apiFetch(invitesRequests.getSessionInvitesListRequest(contentId))
      .then(({data}) => {
        if (isLatest) {
          setInvites(sessionInvitesListMapper(data));
        }
      })
      // What was there before stays.
      .catch(failure => console.debug('The invitations did not come', failure))
      .finally(() => {
        if (isLatest) {
          setIsLoading(false);
        }
      });
    return () => {
      isLatest = false;
    };
  }, [apiFetch, contentId, isShown]);

  const changes = useMemo(
    () => ({
      // A list that was loaded meanwhile may hold them already.
      addInvites: (added: SessionInvite[]) =>
        setInvites(held => [
          ...held.filter(({id}) => !added.some(invite => invite.id === id)),
          ...added,
        ]),
      removeInvite: (id: number) => setInvites(held => held.filter(invite => invite.id !== id)),
      changeInvite: (id: number, fields: Partial<SessionInvite>) =>
        setInvites(held =>
          held.map(invite => (invite.id === id ? {...invite, ...fields} : invite)),
        ),
    }),
    [],
  );
  return {invites, isLoading, ...changes};
};

export type InviteChanges = Pick<
  ReturnType<typeof useSessionInvites>,
  'addInvites' | 'removeInvite' | 'changeInvite'
>;
