import type {ReactNode} from 'react';

/** Shows messages of the service over everything until the user has read them. None come yet. */
export const CustomNotificationProvider = ({children}: {children: ReactNode}) => children;
