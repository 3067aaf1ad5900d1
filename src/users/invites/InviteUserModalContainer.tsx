import {useState} from 'react';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {PageModal} from '@/ui/components/sheets';
import {useOpenings} from '@/ui/hooks/useOpenings';
import {type InviteTab, InviteUserModal, type InviteUserModalProps} from './InviteUserModal';
import {useInviting} from './send/useInviting';
import {useSessionInvites} from './useSessionInvites';

type InvitePageProps = Omit<InviteUserModalProps, 'inviting'> & {
  contentId: number;
  isVisible: boolean;
};

const InvitePage = ({contentId, isVisible, ...page}: InvitePageProps) => {
  // Out here: the page loses its content while a call or another screen is in front.
  const inviting = useInviting(contentId, page.addInvites);
  return (
    <PageModal aria-label="Invite users" isVisible={isVisible} onClose={page.close}>
      <InviteUserModal {...page} inviting={inviting} />
    </PageModal>
  );
};

type InviteUserModalContainerProps = {isVisible: boolean; close: () => void};

/** Invites people to the open session, and looks after the invitations sent. */
export const InviteUserModalContainer = ({isVisible, close}: InviteUserModalContainerProps) => {
  const contentId = useAppSelector(contentSelector)?.contentId;
  const sessionInvites = useSessionInvites(contentId, isVisible);
  const [selectedTab, selectTab] = useState<InviteTab>('Invite user');
  const openings = useOpenings(isVisible);
  return (
    contentId !== undefined && (
      <InvitePage
        {...sessionInvites}
        key={openings}
        contentId={contentId}
        isVisible={isVisible}
        selectedTab={selectedTab}
        selectTab={selectTab}
        close={close}
      />
    )
  );
};
