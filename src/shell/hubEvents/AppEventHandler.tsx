import {logout} from '@/core/actions/loginActions';
import {discardWaitingWork} from '@/core/actions/sessionActions';
import {HubEvents, type HubEventTable} from '@/core/hub/HubEvents';
import {notificationsEventTable} from '@/notifications/notificationsEventTable';
import {sessionsEventTable} from '@/sessions/updates/sessionsEventTable';
import {BackgroundPushNotificationsEvents} from '../notices/BackgroundPushNotificationsEvents';
import {FormsEvents} from './FormsEvents';
import {SignalRConnectionEvents} from './SignalRConnectionEvents';

const SessionEvents = () => <HubEvents table={sessionsEventTable} />;
const NotificationEvents = () => <HubEvents table={notificationsEventTable} />;

/** The account is gone: its waiting work must not go up in the name of the phone's next user. */
const logoutEventTable: HubEventTable = {
  onAccountDeleted: () => [logout(), discardWaitingWork()],
};
const LogoutEvent = () => <HubEvents table={logoutEventTable} />;

/** Listens to what the service tells the whole app, for as long as somebody is signed in. */
export const AppEventHandler = () => (
  <>
    <FormsEvents />
    <SessionEvents />
    <NotificationEvents />
    <LogoutEvent />
    <SignalRConnectionEvents />
    <BackgroundPushNotificationsEvents />
  </>
);
