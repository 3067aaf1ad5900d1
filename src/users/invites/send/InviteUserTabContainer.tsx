import {useRef, useState} from 'react';
import {isUnanswered} from '@/core/api/apiErrors';
import type {ApiRequest} from '@/core/api/apiTypes';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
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

/** The service may keep whole seconds only. */
const CLOCK_STEP = 1000;

/** Who was found by phone may have no e-mail address: the invitation goes to the number. */
const getAddress = ({Email, PhoneNumber}: FoundUser) => (Email || PhoneNumber || '').toLowerCase();

export const InviteUserTabContainer = ({
  contentId,
  settings,
  onInvitesSend,
}: InviteUserTabContainerProps) => {
  const apiFetch = useApiFetch();
  const userId = useAppSelector(currentUserIdSelector);
  const {userRoles} = useInviteRoles();
  const [role, setRole] = useState(userRoles[0]);
  const [invitees, setInvitees] = useState<FoundUser[]>([]);
  const [excludedUsersIds, setExcludedUsersIds] = useState<UserKey[]>([]);
  const [isLoading, setIsLoading] = useState(false);
  const search = useRef<SearchUserHandle>(null);

  /** An answer can be lost after the service has acted. Nobody wants the same mail twice. */
  const findSent = async (start: Date) => {
    const {data} = await apiFetch(invitesRequests.getSessionInvitesListRequest(contentId));
    return sessionInvitesListMapper(data).filter(
      invite =>
        invite.userId === userId &&
        Math.abs(Date.parse(invite.startDate) - start.getTime()) < CLOCK_STEP,
    );
  };

  const send = async (start: Date, request: ApiRequest) => {
    try {
      const {data} = await apiFetch(request);
      return sessionInvitesListMapper(data);
    } catch (failure) {
      const sent = isUnanswered(failure) ? await findSent(start) : [];
      if (sent.length === 0) {
        throw failure;
      }
      return sent;
    }
  };

  const inviteUsers = async () => {
    if (userId === undefined) {
      return;
    }
    const now = new Date();
    setIsLoading(true);
    try {
      const sent = await send(
        now,
        invitesRequests.sendInviteRequest({
          ContentId: contentId,
          UserId: userId,
          StartDate: now.toISOString(),
          EndDate: settings.duration && getEndDate(now, settings.duration),
          Password: settings.password,
          Role: role.value,
          Emails: invitees.map(getAddress),
        }),
      );
      onInvitesSend(sent);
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
