import {useState} from 'react';
import {Modal} from 'react-native';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {allOrientations} from '@/ui/components/sheets/SheetPanel';
import {type InviteTab, InviteUserModal} from './InviteUserModal';
import {useSessionInvites} from './useSessionInvites';

type InviteUserModalContainerProps = {isVisible: boolean; close: () => void};

/** Invites people to the open session, and looks after the invitations sent. */
export const InviteUserModalContainer = ({isVisible, close}: InviteUserModalContainerProps) => {
  const contentId = useAppSelector(contentSelector)?.contentId;
  const sessionInvites = useSessionInvites(contentId, isVisible);
  const [selectedTab, selectTab] = useState<InviteTab>('Invite user');
  return (
    <Modal
      aria-label="Invite users"
      visible={isVisible}
      animationType="slide"
      supportedOrientations={[...allOrientations]}
      onRequestClose={close}
    >
      {contentId !== undefined && (
        <InviteUserModal
          {...sessionInvites}
          contentId={contentId}
          selectedTab={selectedTab}
          selectTab={selectTab}
          close={close}
        />
      )}
    </Modal>
  );
};
