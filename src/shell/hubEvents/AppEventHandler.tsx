import {logout} from '@/core/actions/loginActions';
import {BackgroundPushNotificationsEvents} from '../notices/BackgroundPushNotificationsEvents';
import {FormsEvents} from './FormsEvents';
import {HubEvents, type HubEventTable} from './HubEvents';
import {SignalRConnectionEvents} from './SignalRConnectionEvents';
import {sessionEventTable} from './sessionEventTable';

const SessionEvents = () => <HubEvents table={sessionEventTable} />;

/** The account is gone, and with it the service for whatever still waits. */
const logoutEventTable: HubEventTable = {onAccountDeleted: () => [logout()]};
const LogoutEvent = () => <HubEvents table={logoutEventTable} />;

/** Listens to what the service tells the whole app, for as long as somebody is signed in. */
export const AppEventHandler = () => (
  <>
    <FormsEvents />
    <SessionEvents />
    <LogoutEvent />
    <SignalRConnectionEvents />
    <BackgroundPushNotificationsEvents />
  </>
);
