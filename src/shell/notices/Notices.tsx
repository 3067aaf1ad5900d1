import {createContext, type ReactNode, useContext} from 'react';
import {NotificationsListContainer} from './NotificationsListContainer';

export const PushBannerContext = createContext<ReactNode>(null);

/** All that comes from above, in the uppermost window: the banner of a push lies over the notices. */
export const Notices = () => (
  <>
    <NotificationsListContainer />
    {useContext(PushBannerContext)}
  </>
);
