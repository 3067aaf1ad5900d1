import {useEffect, useMemo, useRef, useState} from 'react';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {invitesRequests} from '../invitesRequests';
import {type SessionInvite, sessionInvitesListMapper} from './sessionInvite';

type Change = (invites: SessionInvite[]) => SessionInvite[];

/** The invitations to a session, asked for anew whenever `isShown` turns on. */
export const useSessionInvites = (contentId: number | undefined, isShown: boolean) => {
  const apiFetch = useApiFetch();
  const [invites, setInvites] = useState<SessionInvite[]>([]);
  const [isLoading, setIsLoading] = useState(false);
  /** An answer that comes late knows nothing of these. */
  const sinceAsked = useRef<Change[]>([]);

  useEffect(() => {
    if (!isShown || contentId === undefined) {
      return;
    }
    let isLatest = true;
    sinceAsked.current = [];
    setIsLoading(true);
    apiFetch(invitesRequests.getSessionInvitesListRequest(contentId))
      .then(({data}) => {
        if (isLatest) {
          const loaded = sessionInvitesListMapper(data);
          setInvites(sinceAsked.current.reduce((list, change) => change(list), loaded));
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

  const changes = useMemo(() => {
    const apply = (change: Change) => {
      sinceAsked.current.push(change);
      setInvites(change);
    };
    return {
      // A list that was loaded meanwhile may hold them already.
      addInvites: (added: SessionInvite[]) =>
        apply(held => [
          ...held.filter(({id}) => !added.some(invite => invite.id === id)),
          ...added,
        ]),
      removeInvite: (id: number) => apply(held => held.filter(invite => invite.id !== id)),
      changeInvite: (id: number, fields: Partial<SessionInvite>) =>
        apply(held => held.map(invite => (invite.id === id ? {...invite, ...fields} : invite))),
    };
  }, []);
  return {invites, isLoading, ...changes};
};

export type InviteChanges = Pick<
  ReturnType<typeof useSessionInvites>,
  'addInvites' | 'removeInvite' | 'changeInvite'
>;
