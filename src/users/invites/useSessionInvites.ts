import {useEffect, useMemo, useState} from 'react';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useFollowedList} from '@/ui/hooks/useFollowedList';
import {invitesRequests} from '../invitesRequests';
import {type SessionInvite, sessionInvitesListMapper} from './sessionInvite';

/** The invitations to a session, asked for anew whenever `isShown` turns on. */
export const useSessionInvites = (contentId: number | undefined, isShown: boolean) => {
  const apiFetch = useApiFetch();
  const {list: invites, expectList, changeList} = useFollowedList<SessionInvite>();
  const [isLoading, setIsLoading] = useState(false);

  useEffect(() => {
    if (!isShown || contentId === undefined) {
      return;
    }
    let isLatest = true;
    const show = expectList();
    setIsLoading(true);
    apiFetch(invitesRequests.getSessionInvitesListRequest(contentId))
      .then(({data}) => {
        if (isLatest) {
          show(sessionInvitesListMapper(data));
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
  }, [apiFetch, contentId, isShown, expectList]);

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
  return {invites, isLoading, ...changes};
};

export type InviteChanges = Pick<
  ReturnType<typeof useSessionInvites>,
  'addInvites' | 'removeInvite' | 'changeInvite'
>;
