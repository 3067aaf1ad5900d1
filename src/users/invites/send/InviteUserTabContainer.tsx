import {useRef, useState} from 'react';
import {cameOfCall} from '@/core/api/cameOfCall';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useSendOnce} from '@/ui/hooks/useSendOnce';
import {invitesRequests} from '../../invitesRequests';
import {type FoundUser, getUserKey, type SearchUserHandle, type UserKey} from '../../search';
import {getEndDate} from '../inviteDuration';
import {type SessionInvite, sessionInvitesListMapper} from '../sessionInvite';
import type {InviteSendSettings} from '../settings/SendSettingsModal';
import {useInviteRoles} from '../useInviteRoles';
import {getSendFailure} from './getSendFailure';
import {InviteUserForm} from './InviteUserForm';

type InviteUserTabContainerProps = {
  contentId: number;
  settings: InviteSendSettings;
  onInvitesSend: (invites: SessionInvite[]) => void;
};

/** Who was found by phone may have no e-mail address: the invitation goes to the number. */
const getAddress = ({Email, PhoneNumber}: FoundUser) => (Email || PhoneNumber || '').toLowerCase();

export const InviteUserTabContainer = ({
  contentId,
  settings,
  onInvitesSend,
}: InviteUserTabContainerProps) => {
  const apiFetch = useApiFetch();
  const sendOnce = useSendOnce();
  const userId = useAppSelector(currentUserIdSelector);
  const {userRoles} = useInviteRoles();
  const [role, setRole] = useState(userRoles[0]);
  const [invitees, setInvitees] = useState<FoundUser[]>([]);
  const [excludedUsersIds, setExcludedUsersIds] = useState<UserKey[]>([]);
  const [isLoading, setIsLoading] = useState(false);
  const search = useRef<SearchUserHandle>(null);

  /** What came of a call of that moment. Nobody wants the same mail twice. */
  const findSent = async (sentAt: number) => {
    const response = await apiFetch(invitesRequests.getSessionInvitesListRequest(contentId));
    const sent = (response.data as {UserId: number; CreatedOn: string}[]).filter(
      ({UserId, CreatedOn}) => UserId === userId && cameOfCall(CreatedOn, sentAt, response),
    );
    return sent.length > 0 ? sent : undefined;
  };

  const inviteUsers = async () => {
    if (userId === undefined) {
      return;
    }
    const now = new Date();
    const who = {Role: role.value, Emails: invitees.map(getAddress)};
    const request = invitesRequests.sendInviteRequest({
      ContentId: contentId,
      UserId: userId,
      StartDate: now.toISOString(),
      EndDate: settings.duration && getEndDate(now, settings.duration),
      Password: settings.password,
      ...who,
    });
    setIsLoading(true);
    try {
      const sent = await sendOnce<unknown>(request, {
        findResult: findSent,
        wanted: JSON.stringify(who),
      });
      onInvitesSend(sessionInvitesListMapper(sent));
      setExcludedUsersIds(invitees.map(getUserKey));
      search.current?.cleanSelectedUsers();
      showAlert('', 'Successfully invited.');
    } catch (failure) {
      showAlert('', getSendFailure(failure));
    }
    setIsLoading(false);
  };

  return (
    <InviteUserForm
      contentId={contentId}
      userRoles={userRoles}
      selectedUserRole={role}
      selectUserRole={setRole}
      excludedUsersIds={excludedUsersIds}
      searchUserRef={search}
      onSelectedUsersChange={setInvitees}
      isSendButtonDisabled={invitees.length === 0 || isLoading}
      isLoading={isLoading}
      inviteUsers={inviteUsers}
    />
  );
};
