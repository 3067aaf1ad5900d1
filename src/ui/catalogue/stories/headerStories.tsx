/*
 * Shows several headers at once under a chosen connection and notification state. That state
 * reaches them through a Redux provider and not through props, so AppState wraps them in a store
 * that reports altered values. The story splits its arguments accordingly: title goes to the
 * headers, the rest to AppState.
 */
import {type ReactNode, useMemo} from 'react';
import {StyleSheet, View} from 'react-native';
import {Provider} from 'react-redux';
import type {CurrentUser} from '@/core/records/currentUser';
import {useAppStore} from '@/core/store/hooks';
import HeaderComponent, {
  AppHeader,
  HeaderSettingsControl,
  SessionHeader,
} from '../../components/headers';
import {HeaderAvatarComponent} from '../../components/headers/HeaderAvatarComponent';
import {type LogAction, story} from '../story';

/**
 * The cast lets an object with nothing but a name pass as a full user record.
 */
const user = {Name: 'Ann Lee'} as CurrentUser;

/**
 * 'offline' sets isOffline and 'online' sets isSignalRConnected; 'connecting' is the case in
 * between, with both false.
 */
const connections = ['offline', 'connecting', 'online'];

type AppStateProps = {connection: string; hasNotifications: boolean; children: ReactNode};

/** Shows its content as the app would in another state. */
const AppState = ({connection, hasNotifications, children}: AppStateProps) => {
  const appStore = useAppStore();
  // Takes a snapshot of the app's state, so later changes in the app store appear only after an
  // argument changes. It is built here and not inside getState, so that selectors get the same
  // object on each read.
  const store = useMemo(() => {
    const state = appStore.getState();
    const {appSettings, externalNotifications} = state;
    // Each changed level is copied, which leaves the app's own state untouched. The unary plus
    // turns the flag into a count: true gives 1, false gives 0.
    const shownState = {
      ...state,
      appSettings: {
        ...appSettings,
        offlineMode: {...appSettings.offlineMode, isOffline: connection === 'offline'},
        isSignalRConnected: connection === 'online',
      },
      externalNotifications: {...externalNotifications, notificationsCount: +hasNotifications},
    };
    // Only getState is replaced; dispatch and subscribe remain those of the app store.
    return {...appStore, getState: () => shownState};
  }, [appStore, connection, hasNotifications]);
  return <Provider store={store}>{children}</Provider>;
};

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
    args: {title: 'sessions of the whole team', connection: 'online', hasNotifications: true},
    controls: {connection: {select: connections}},
    render: ({title, ...state}, log) => (
      <AppState {...state}>
        <Headers title={title} log={log} />
      </AppState>
    ),
  }),
];

const styles = StyleSheet.create({page: {flex: 1, width: '100%', gap: 16, paddingTop: 16}});
