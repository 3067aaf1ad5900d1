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

const icon = (name: string) => ({type: 'material-community', name}) as const;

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
          icon={icon('delete-outline')}
          onPress={() => onCancel(invite)}
        />
      )}
      <ActionSheetModalItem
        title="Edit"
        icon={icon('account-edit')}
        onPress={() => onEdit(invite)}
      />
      <ActionSheetModalItem
        title={`${identityProtected ? 'Update' : 'Add'} password`}
        icon={icon('lastpass')}
        onPress={() => onPassword(invite)}
      />
      {identityProtected && (
        <ActionSheetModalItem
          title="Revoke quick link"
          icon={icon('restore')}
          onPress={() => onRevokeLink(invite)}
        />
      )}
      {!identityProtected && !accepted && (
        <ActionSheetModalItem
          title="Resend"
          icon={icon('email-send')}
          onPress={() => onResend(invite)}
        />
      )}
      <ActionSheetModalItem
        title="Copy link"
        icon={icon('content-copy')}
        onPress={() => onCopyLink(invite)}
      />
    </ActionSheetModal>
  );
};
