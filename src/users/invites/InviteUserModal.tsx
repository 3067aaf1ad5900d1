import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {CleanIconButton, TextTabs} from '@/ui/components/buttons';
import HeaderComponent from '@/ui/components/headers/HeaderComponent';
import {useToggle} from '@/ui/hooks/useToggle';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {InvitesListTabContainer} from './list/InvitesListTabContainer';
import {InviteUserTabContainer} from './send/InviteUserTabContainer';
import type {SessionInvite} from './sessionInvite';
import {EditInviteModal} from './settings/EditInviteModal';
import {type InviteSendSettings, SendSettingsModal} from './settings/SendSettingsModal';
import type {InviteChanges} from './useSessionInvites';

const tabs = ['Invite user', 'Invited users'] as const;
export type InviteTab = (typeof tabs)[number];

type InviteUserModalProps = InviteChanges & {
  contentId: number;
  invites: SessionInvite[];
  isLoading: boolean;
  selectedTab: InviteTab;
  selectTab: (tab: InviteTab) => void;
  close: () => void;
};

/** What is set here for new invitations is forgotten when the page closes. */
export const InviteUserModal = ({
  contentId,
  invites,
  isLoading,
  selectedTab,
  selectTab,
  close,
  ...changes
}: InviteUserModalProps) => {
  const {bottom} = useInsets();
  const [sendSettings, setSendSettings] = useState<InviteSendSettings>({
    password: null,
    duration: null,
  });
  const [isSettingsVisible, openSettings, closeSettings] = useToggle();
  const [isEditVisible, openEdit, closeEdit, editedInvite] = useToggle<SessionInvite>();
  return (
    <View style={[styles.page, {paddingBottom: bottom}]}>
      <HeaderComponent
        title="Invite users"
        goBack={close}
        disableOfflineIndicator
        rightComponent={
          <CleanIconButton
            icon={{type: 'material-community', name: 'filter', size: 28, color: palette.inactive}}
            accessibilityLabel="Settings of new invitations"
            onPress={openSettings}
          />
        }
      />
      <TextTabs tabs={tabs} selectedTab={selectedTab} selectTab={selectTab} />
      {selectedTab === 'Invite user' ? (
        <InviteUserTabContainer
          contentId={contentId}
          settings={sendSettings}
          onInvitesSend={changes.addInvites}
        />
      ) : (
        <InvitesListTabContainer
          {...changes}
          invites={invites}
          isLoading={isLoading}
          openEdit={openEdit}
        />
      )}
      <SendSettingsModal
        isVisible={isSettingsVisible}
        onSave={setSendSettings}
        onClose={closeSettings}
      />
      {editedInvite && (
        <EditInviteModal
          isVisible={isEditVisible}
          // As it is by now: half of a change may have been saved.
          invite={invites.find(({id}) => id === editedInvite.id) ?? editedInvite}
          changeInvite={changes.changeInvite}
          onClose={closeEdit}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: palette.surface},
});
