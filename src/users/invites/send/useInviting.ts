import {useState} from 'react';
import {cameOfCall} from '@/core/api/cameOfCall';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useSendOnce} from '@/ui/hooks/useSendOnce';
import {invitesRequests} from '../../invitesRequests';
import {emptySearch, type FoundUser, getUserKey, type UserKey} from '../../search';
import {getEndDate} from '../inviteDuration';
import {type SessionInvite, sessionInvitesListMapper} from '../sessionInvite';
import {toDuration} from '../settings/ExpirationFields';
import {createSendSettings} from '../settings/SendSettingsModal';
import {useInviteRoles} from '../useInviteRoles';
import {getSendFailure} from './getSendFailure';

/** Who was found by phone may have no e-mail address: the invitation goes to the number. */
const getAddress = ({Email, PhoneNumber}: FoundUser) => (Email || PhoneNumber || '').toLowerCase();

/** Who is to be invited, in which role and how. Sends the invitations. */
export const useInviting = (
  contentId: number,
  onInvitesSend: (invites: SessionInvite[]) => void,
) => {
  const apiFetch = useApiFetch();
  const sendOnce = useSendOnce();
  const {skipInOffline} = useOffline();
  const userId = useAppSelector(currentUserIdSelector);
  const {userRoles} = useInviteRoles();
  const [role, setRole] = useState(userRoles[0]);
  const search = useState(emptySearch);
  const [{selected: invitees}, changeSearch] = search;
  const [settings, setSettings] = useState(createSendSettings);
  const [excludedUsersIds, setExcludedUsersIds] = useState<UserKey[]>([]);
  const [isLoading, setIsLoading] = useState(false);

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
    const duration = toDuration(settings.expiration);
    const who = {Role: role.value, Emails: invitees.map(getAddress)};
    const request = invitesRequests.sendInviteRequest({
      ContentId: contentId,
      UserId: userId,
      StartDate: now.toISOString(),
      EndDate: duration && getEndDate(now, duration),
      Password: settings.isPasswordChecked ? settings.password : null,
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
      changeSearch(known => ({...known, selected: []}));
      showAlert('', 'Successfully invited.');
    } catch (failure) {
      showAlert('', getSendFailure(failure));
    }
    setIsLoading(false);
  };

  return {
    settings,
    setSettings,
    offerEverybody: () => setExcludedUsersIds([]),
    form: {
      contentId,
      userRoles,
      selectedUserRole: role,
      selectUserRole: setRole,
      excludedUsersIds,
      search,
      isLoading,
      inviteUsers: () => void skipInOffline(inviteUsers),
    },
  };
};
