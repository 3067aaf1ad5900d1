import {openPushNotification} from '@/core/actions/appActions';
import {useAppDispatch} from '@/core/store/hooks';
import {ForegroundMessage} from './ForegroundMessage';
import type {ForegroundPushMessage} from './foregroundPushMessage';
import {useBannerMotion} from './useBannerMotion';

type ForegroundMessageContainerProps = {message: ForegroundPushMessage; onClose: () => void};

export const ForegroundMessageContainer = ({message, onClose}: ForegroundMessageContainerProps) => {
  const dispatch = useAppDispatch();
  const {offset, handlers, isDragged} = useBannerMotion(message, onClose);
  return (
    <ForegroundMessage
      title={message.title}
      body={message.body}
      offset={offset}
      handlers={handlers}
      onPress={() => {
        if (!isDragged()) {
          dispatch(openPushNotification(message.externalTrigger));
          onClose();
        }
      }}
    />
  );
};
