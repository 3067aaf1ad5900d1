import {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import type {SessionInvite} from '../sessionInvite';

type Act = (invite: SessionInvite) => void;

type InviteActionSheetProps = {
  invite: SessionInvite;
  isVisible: boolean;
  close: () => void;
  onCancel: Act;
  onEdit: Act;
  onPassword: Act;
  onRevokeLink: Act;
  onResend: Act;
  onCopyLink: Act;
};

export const InviteActionSheet = ({
  invite,
  isVisible,
  close,
  onCancel,
  onEdit,
  onPassword,
  onRevokeLink,
  onResend,
  onCopyLink,
}: InviteActionSheetProps) => {
  const {accepted, identityProtected, recipientName} = invite;
  return (
    <ActionSheetModal
      sheetHeaderTitle={recipientName}
      isVisible={isVisible}
      closeActionSheetModal={close}
    >
      {!accepted && (
        <ActionSheetModalItem
          title="Cancel"
          icon={communityIcon('delete-outline')}
          onPress={() => onCancel(invite)}
        />
      )}
      <ActionSheetModalItem
        title="Edit"
        icon={communityIcon('account-edit')}
        onPress={() => onEdit(invite)}
      />
      <ActionSheetModalItem
        title={`${identityProtected ? 'Update' : 'Add'} password`}
        icon={communityIcon('lastpass')}
        onPress={() => onPassword(invite)}
      />
      {identityProtected && (
        <ActionSheetModalItem
          title="Revoke quick link"
          icon={communityIcon('restore')}
          onPress={() => onRevokeLink(invite)}
        />
      )}
      {!identityProtected && !accepted && (
        <ActionSheetModalItem
          title="Resend"
          icon={communityIcon('email-fast')}
          onPress={() => onResend(invite)}
        />
      )}
      <ActionSheetModalItem
        title="Copy link"
        icon={communityIcon('content-copy')}
        onPress={() => onCopyLink(invite)}
      />
    </ActionSheetModal>
  );
};
