import {useCallback, useEffect, useMemo} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {timeLimits} from '@/core/api/timeLimits';
import {createFakeId} from '@/core/helpers/ids';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {saveState} from '@/core/store/saveState';
import {ofOwner} from '@/sync/ownedWork';
import {useLatest} from '@/ui/hooks/useLatest';
import {useOffline} from '@/ui/hooks/useOffline';
import type {FormattedMessage} from '../state/chatMessage';
import {InputMessage} from './InputMessage';
import {AudioRecorderContainer} from './recorder/AudioRecorderContainer';
import {
  getPlaceKey,
  keepUnsentMessage,
  type UnsentMessage,
  unsentMessagesSelector,
  unsentWorkOwnerSelector,
} from './unsentMessages';
import {hasArrived, useSendMessage} from './useSendMessage';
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
  /** Asks for the newest messages. */
  loadNewest: () => void;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The hub brings a sent message at once. If it hasn't by then, the list loads its newest messages. */
const NEWS_DELAY = 2_000;

const InputForSession = ({
  contentId,
  topicId,
  topicType,
  receiverId,
  messagesList,
  isListWhole,
  loadNewest,
  isDisabled = false,
  style,
}: InputMessageProps & {contentId: number}) => {
  const place = useMemo(
    () => ({contentId, topicId, topicType, receiverId}),
    [contentId, topicId, topicType, receiverId],
  );
  const placeKey = getPlaceKey(place);
  const unsent = useAppSelector(unsentMessagesSelector);
  const [waiting, underWay] = useMemo(() => {
    const here = unsent.filter(one => one.place === placeKey);
    return [here.filter(one => !one.delivery), here.filter(one => one.delivery)];
  }, [unsent, placeKey]);
  const workOwner = useAppSelector(unsentWorkOwnerSelector);
  const dispatch = useAppDispatch();
  const currentUserId = useAppSelector(currentUserIdSelector);
  const {isOfflineMode, skipInOffline} = useOffline();
  const {text, setText} = useUnsentText(waiting, (half, id) => {
    const {isDraft} = waiting.find(one => one.id === id) ?? {isDraft: true};
    const message = {id, place: placeKey, text: half, isDraft};
    dispatch(ofOwner(workOwner, keepUnsentMessage(message)));
  });

  const latest = useLatest({messagesList, loadNewest});
  const showSent = useCallback(
    (message: UnsentMessage) => {
      setTimeout(() => {
        const list = latest.current;
        if (!hasArrived(list.messagesList, message, currentUserId)) {
          list.loadNewest();
        }
      }, NEWS_DELAY);
    },
    [currentUserId, latest],
  );
  const {send, settle, forget} = useSendMessage(place, showSent);

  const inDoubt = underWay.find(({delivery}) => delivery === 'unknown');
  useEffect(() => {
    if (inDoubt && !isOfflineMode) {
      void settle(inDoubt);
      // Until there is an answer
      const timer = setInterval(() => settle(inDoubt), timeLimits.message);
      return () => clearInterval(timer);
    }
  }, [inDoubt, isOfflineMode, settle]);

  const arrived = waiting.find(one => hasArrived(messagesList, one, currentUserId));
  useEffect(() => {
    if (arrived) {
      forget(arrived);
    }
  }, [arrived, forget]);

  // Beside a list that hasn't come yet, an old message of the same words would pass for this one.
  const sentAfterId = messagesList[0]?.messageId ?? (isListWhole ? 0 : undefined);
  const sendText = () =>
    skipInOffline(() => {
      if (text !== '') {
        // Two equal texts under way: both are looked for after the same message, and the chat must hold two.
        const twin = underWay.findLast(one => one.text === text);
        setText('');
        void send({
          id: createFakeId(),
          place: placeKey,
          text,
          sentAfterId: twin?.sentAfterId ?? sentAfterId,
          sameBefore: twin && (twin.sameBefore ?? 0) + 1,
        });
      }
    });

  const spoken = waiting.find(({recording}) => recording);
  return (
    <InputMessage
      message={text}
      isDisabled={isDisabled}
      isLoading={underWay.length > 0}
      style={style}
      onSetMessageText={setText}
      onAddMessage={sendText}
      recorder={
        <AudioRecorderContainer
          isDisabled={isDisabled}
          recording={spoken?.recording}
          onRecorded={recording => {
            const message = {id: createFakeId(), place: placeKey, recording};
            dispatch(ofOwner(workOwner, keepUnsentMessage(message)));
            // The app may be on its way into the background, where it can end any moment.
            void saveState();
          }}
          onSend={() => spoken && void send({...spoken, sentAfterId})}
          onGiveUp={() => spoken && forget(spoken)}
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
