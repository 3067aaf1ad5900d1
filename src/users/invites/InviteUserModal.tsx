import {StyleSheet, View} from 'react-native';
import {CleanIconButton, TextTabs} from '@/ui/components/buttons';
import HeaderComponent from '@/ui/components/headers/HeaderComponent';
import {useToggle} from '@/ui/hooks/useToggle';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {InvitesListTabContainer} from './list/InvitesListTabContainer';
import {InviteUserForm} from './send/InviteUserForm';
import type {useInviting} from './send/useInviting';
import type {SessionInvite} from './sessionInvite';
import {EditInviteModal} from './settings/EditInviteModal';
import {SendSettingsModal} from './settings/SendSettingsModal';
import type {SessionInvites} from './useSessionInvites';

const tabs = ['Invite user', 'Invited users'] as const;
export type InviteTab = (typeof tabs)[number];

export type InviteUserModalProps = SessionInvites & {
  inviting: ReturnType<typeof useInviting>;
  selectedTab: InviteTab;
  selectTab: (tab: InviteTab) => void;
  close: () => void;
};

export const InviteUserModal = ({
  inviting,
  selectedTab,
  selectTab,
  close,
  ...sessionInvites
}: InviteUserModalProps) => {
  const {bottom} = useInsets();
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
      <TextTabs
        tabs={tabs}
        selectedTab={selectedTab}
        selectTab={tab => {
          selectTab(tab);
          // Those whose invitation is taken back there can have another one.
          inviting.offerEverybody();
        }}
      />
      {selectedTab === 'Invite user' ? (
        <InviteUserForm {...inviting.form} />
      ) : (
        <InvitesListTabContainer {...sessionInvites} openEdit={openEdit} />
      )}
      <SendSettingsModal
        isVisible={isSettingsVisible}
        savedValues={inviting.settings}
        onSave={inviting.setSettings}
        onClose={closeSettings}
      />
      {editedInvite && (
        <EditInviteModal
          isVisible={isEditVisible}
          // As it is by now: half of a change may have been saved.
          invite={sessionInvites.invites.find(({id}) => id === editedInvite.id) ?? editedInvite}
          changeInvite={sessionInvites.changeInvite}
          onClose={closeEdit}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: palette.surface},
});
