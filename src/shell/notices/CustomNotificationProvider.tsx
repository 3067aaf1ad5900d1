import {createContext, type ReactNode, useContext} from 'react';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import {Dispensable} from '@/ui/components/errors';
import {addInfoMessage, forgetInfoMessages, useInfoMessages} from './infoMessages';

type Notify = (text: string) => void;

export const customNotificationContext = createContext<Notify>(() => undefined);

/** Shows a text over the whole app until the user has confirmed it. */
export const useCustomNotification = () => useContext(customNotificationContext);

const InfoMessages = lazyScreen(() => import('./InfoMessages'));

/** Shows messages of the service over everything until the user has read them. */
export const CustomNotificationProvider = ({children}: {children: ReactNode}) => {
  const messages = useInfoMessages();
  return (
    <customNotificationContext.Provider value={addInfoMessage}>
      {children}
      {messages.length > 0 && (
        <Dispensable>
          <InfoMessages messages={messages} onConfirm={forgetInfoMessages} />
        </Dispensable>
      )}
    </customNotificationContext.Provider>
  );
};
