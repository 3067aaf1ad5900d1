import {StyleSheet, View} from 'react-native';
import type {CurrentUser} from '@/core/records/currentUser';
import HeaderComponent, {
  AppHeader,
  HeaderSettingsControl,
  SessionHeader,
} from '../../components/headers';
import {HeaderAvatarComponent} from '../../components/headers/HeaderAvatarComponent';
import {type LogAction, story} from '../story';

const user = {Name: 'Ann Lee'} as CurrentUser;

const Headers = ({title, log}: {title: string; log: LogAction}) => (
  <View style={styles.page}>
    <HeaderComponent title={title} goBack={() => log('Back')} disableOfflineIndicator />
    <HeaderComponent
      title={title}
      subTitle="A subtitle"
      goBack={() => log('Back')}
      rightComponent={<HeaderSettingsControl />}
    />
    <AppHeader title={title} />
    <SessionHeader title={title} subTitle="North roof, second visit" goBack={() => log('Back')} />
    <HeaderComponent
      title="Account menu"
      isGoBackBlocked
      rightComponent={
        <HeaderAvatarComponent
          currentUser={user}
          onOpenSettings={() => log('Settings')}
          onSwitchTenant={() => log('Switch tenant')}
          onLogout={() => log('Log out')}
        />
      }
    />
  </View>
);

export const headerStories = [
  story({
    name: 'Headers',
    args: {title: 'sessions of the whole team'},
    render: (args, log) => <Headers {...args} log={log} />,
  }),
];

const styles = StyleSheet.create({page: {flex: 1, width: '100%', gap: 16, paddingTop: 16}});
