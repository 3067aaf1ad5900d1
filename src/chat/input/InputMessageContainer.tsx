import {useEffect, useMemo} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useOffline} from '@/ui/hooks/useOffline';
import type {FormattedMessage} from '../state/chatMessage';
import {InputMessage} from './InputMessage';
import {AudioRecorderContainer} from './recorder/AudioRecorderContainer';
import {removeRecording} from './recordings';
import {getPlaceKey, unsentMessagesSelector} from './unsentMessages';
import {findArrived, useSendMessage} from './useSendMessage';
import {useUnsentText} from './useUnsentText';

export type InputMessageProps = {
  topicId: number;
  topicType: number;
  /** The other one in a private room, null in the room of all. Discussions have no receivers. */
  receiverId?: number | null;
  /** The chat's newest messages: what can't be seen here may still have arrived. */
  messagesList: FormattedMessage[];
  /** Nothing was said before the list's first message. */
  isListWhole: boolean;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

const InputForSession = ({
  contentId,
  topicId,
  topicType,
  receiverId,
  messagesList,
  isListWhole,
  isDisabled = false,
  style,
}: InputMessageProps & {contentId: number}) => {
  const place = useMemo(
    () => ({contentId, topicId, topicType, receiverId}),
    [contentId, topicId, topicType, receiverId],
  );
  const placeKey = getPlaceKey(place);
  const unsent = useAppSelector(unsentMessagesSelector);
  const waiting = useMemo(() => unsent.filter(one => one.place === placeKey), [unsent, placeKey]);
  const currentUserId = useAppSelector(currentUserIdSelector);
  const {skipInOffline} = useOffline();
  const {text, setText} = useUnsentText(waiting);
  const {send, isSending, keep, forget} = useSendMessage(place);

  const arrived = waiting.find(message => findArrived(messagesList, message, currentUserId));
  useEffect(() => {
    if (arrived) {
      forget(arrived.id);
      void removeRecording(arrived.recording);
    }
  }, [arrived, forget]);

  // Beside a list that hasn't come yet, an old message of the same words would pass for this one.
  const sentAfterId = messagesList[0]?.messageId ?? (isListWhole ? 0 : undefined);
  const sendText = () =>
    skipInOffline(() => {
      if (text !== '') {
        setText('');
        void send({id: Date.now(), place: placeKey, text, sentAfterId});
      }
    });

  const spoken = waiting.find(({recording}) => recording);
  const sendRecording = () => {
    if (spoken) {
      forget(spoken.id);
      void send({...spoken, sentAfterId});
    }
  };
  const giveUpRecording = () => {
    if (spoken) {
      forget(spoken.id);
      void removeRecording(spoken.recording);
    }
  };

  return (
    <InputMessage
      message={text}
      isDisabled={isDisabled}
      isLoading={isSending}
      style={style}
      onSetMessageText={setText}
      onAddMessage={sendText}
      recorder={
        <AudioRecorderContainer
          isDisabled={isDisabled}
          recording={spoken?.recording}
          onRecorded={recording => keep({id: Date.now(), place: placeKey, recording})}
          onSend={sendRecording}
          onGiveUp={giveUpRecording}
        />
      }
    />
  );
};

/** Writes or speaks to a room of the open session, or about a page or an answer. */
export const InputMessageContainer = (props: InputMessageProps) => {
  const content = useAppSelector(contentSelector);
  return content && <InputForSession {...props} contentId={content.contentId} />;
};
