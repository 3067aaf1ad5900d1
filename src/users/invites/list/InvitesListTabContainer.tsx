import {getServiceMessage} from '@/core/api/getServiceMessage';
import {showAlert} from '@/platform/alert';
import {clipboard} from '@/platform/clipboard';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useToggle} from '@/ui/hooks/useToggle';
import {invitesRequests} from '../../invitesRequests';
import {INVITES_DEFAULT_ERROR_MESSAGE, type SessionInvite, sortInvites} from '../sessionInvite';
import type {SessionInvites} from '../useSessionInvites';
import {AddPasswordModal} from './AddPasswordModal';
import {InviteActionSheet} from './InviteActionSheet';
import {InvitesListTab} from './InvitesListTab';

type InvitesListTabContainerProps = SessionInvites & {
  openEdit: (invite: SessionInvite) => void;
};

export const InvitesListTabContainer = ({
  invites,
  status,
  reload,
  openEdit,
  removeInvite,
  changeInvite,
}: InvitesListTabContainerProps) => {
  const apiFetch = useApiFetch();
  const [isMenuVisible, openMenu, closeMenu, selectedInvite] = useToggle<SessionInvite>();
  const [isPasswordVisible, openPassword, closePassword, passwordInvite] =
    useToggle<SessionInvite>();

  /** Each action on an invitation changes the list only when the service has taken it. */
  const attempt = async (act: () => Promise<unknown>) => {
    try {
      await act();
    } catch (failure) {
      showAlert('', getServiceMessage(failure, INVITES_DEFAULT_ERROR_MESSAGE));
      // The service may have done it, and only the answer was lost.
      reload();
    }
  };

  return (
    <>
      <InvitesListTab
        invites={sortInvites(invites)}
        status={status}
        reload={reload}
        openMenu={openMenu}
      />
      {selectedInvite && (
        <InviteActionSheet
          invite={selectedInvite}
          isVisible={isMenuVisible}
          close={closeMenu}
          onCancel={({id}) =>
            attempt(async () => {
              await apiFetch(invitesRequests.cancelInviteRequest(id));
              removeInvite(id);
            })
          }
          onEdit={openEdit}
          onPassword={openPassword}
          onRevokeLink={({id}) =>
            attempt(async () => {
              await apiFetch(invitesRequests.revokeQuickLinkRequest(id));
              changeInvite(id, {identityProtected: false});
            })
          }
          onResend={({id}) => attempt(() => apiFetch(invitesRequests.resendInviteRequest(id)))}
          onCopyLink={({id}) =>
            attempt(async () => {
              const {data} = await apiFetch(invitesRequests.copyInviteLinkRequest(id));
              if (typeof data !== 'string' || !data) {
                throw new Error('The service has no link for this invitation');
              }
              await clipboard.copy(data);
            })
          }
        />
      )}
      {passwordInvite && (
        <AddPasswordModal
          inviteId={passwordInvite.id}
          isVisible={isPasswordVisible}
          onClose={closePassword}
          onAddPassword={inviteId => changeInvite(inviteId, {identityProtected: true})}
        />
      )}
    </>
  );
};
