import {useState} from 'react';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {PageModal} from '@/ui/components/sheets';
import {type InviteTab, InviteUserModal} from './InviteUserModal';
import {useSessionInvites} from './useSessionInvites';

type InviteUserModalContainerProps = {isVisible: boolean; close: () => void};

/** Invites people to the open session, and looks after the invitations sent. */
export const InviteUserModalContainer = ({isVisible, close}: InviteUserModalContainerProps) => {
  const contentId = useAppSelector(contentSelector)?.contentId;
  const sessionInvites = useSessionInvites(contentId, isVisible);
  const [selectedTab, selectTab] = useState<InviteTab>('Invite user');
  return (
    <PageModal aria-label="Invite users" isVisible={isVisible} onClose={close}>
      {contentId !== undefined && (
        <InviteUserModal
          {...sessionInvites}
          contentId={contentId}
          selectedTab={selectedTab}
          selectTab={selectTab}
          close={close}
        />
      )}
    </PageModal>
  );
};
