import {FlatList, StyleSheet} from 'react-native';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Spinner} from '@/ui/components/layout/Spinner';
import type {SessionInvite} from '../sessionInvite';
import type {SessionInvites} from '../useSessionInvites';
import {InvitesListTabItem} from './InvitesListTabItem';

type InvitesListTabProps = Pick<SessionInvites, 'invites' | 'status' | 'reload'> & {
  openMenu: (invite: SessionInvite) => void;
};

const emptyList = (status: SessionInvites['status'], reload: () => void) => {
  switch (status) {
    case 'known':
      return <EmptyListText text="There are no invites" />;
    case 'failed':
      return (
        <ErrorMessageWithRetry message="Cannot load invites. Please try later." onRety={reload} />
      );
    default:
      return <Spinner style={styles.loading} />;
  }
};

export const InvitesListTab = ({invites, status, reload, openMenu}: InvitesListTabProps) => (
  <FlatList
    data={invites}
    keyExtractor={({id}) => String(id)}
    style={styles.list}
    ListEmptyComponent={emptyList(status, reload)}
    renderItem={({item}) => <InvitesListTabItem invite={item} openMenu={openMenu} />}
  />
);

const styles = StyleSheet.create({list: {flex: 1}, loading: {padding: 40}});
