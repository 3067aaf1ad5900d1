import type {ReactNode} from 'react';

/** Draws a banner for pushes that arrive while the app is in front. None arrive yet. */
export const ForegroundPushNotificationContainer = ({children}: {children: ReactNode}) => children;
