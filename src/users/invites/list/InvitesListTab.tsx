import {FlatList, StyleSheet} from 'react-native';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Spinner} from '@/ui/components/layout/Spinner';
import type {SessionInvite} from '../sessionInvite';
import {InvitesListTabItem} from './InvitesListTabItem';

type InvitesListTabProps = {
  invites: SessionInvite[];
  isLoading: boolean;
  openMenu: (invite: SessionInvite) => void;
};

export const InvitesListTab = ({invites, isLoading, openMenu}: InvitesListTabProps) => (
  <FlatList
    data={invites}
    keyExtractor={({id}) => String(id)}
    style={styles.list}
    ListEmptyComponent={
      isLoading ? <Spinner style={styles.loading} /> : <EmptyListText text="There are no invites" />
    }
    renderItem={({item}) => <InvitesListTabItem invite={item} openMenu={openMenu} />}
  />
);

const styles = StyleSheet.create({list: {flex: 1}, loading: {padding: 40}});
