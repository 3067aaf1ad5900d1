import {StyleSheet, View} from 'react-native';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {palette} from '@/ui/theme/palette';
import {InputMessageContainer} from '../input/InputMessageContainer';
import {DiscussMessageListContainer} from '../messages/DiscussMessageListContainer';
import type {FormattedMessage} from '../state/chatMessage';
import {useTopicMessages} from './useTopicMessages';

type TopicProps = {topicId: number /** A page or an answer */; topicType: number};

type TopicViewProps = TopicProps & {
  messagesList: FormattedMessage[];
  isListWhole: boolean;
  isProcessing: boolean;
  isInputAvailable: boolean;
  loadNewest: () => void;
  onEndReached: (isNewScroll: boolean) => void;
};

const TopicView = ({
  topicId,
  topicType,
  messagesList,
  isListWhole,
  isProcessing,
  isInputAvailable,
  loadNewest,
  onEndReached,
}: TopicViewProps) => (
  <View style={styles.area}>
    <DiscussMessageListContainer
      messagesList={messagesList}
      isLoadingPrevMessages={isProcessing}
      onEndReached={onEndReached}
    />
    {/* What was typed before the network went is there again after the return. */}
    <InputMessageContainer
      topicId={topicId}
      topicType={topicType}
      messagesList={messagesList}
      isListWhole={isListWhole}
      loadNewest={loadNewest}
      style={[styles.input, !isInputAvailable && styles.hidden]}
    />
  </View>
);

const TopicOfSession = (props: TopicProps & {contentId: number}) => {
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const {loadOlder, ...topic} = useTopicMessages(props);
  return (
    <TopicView {...props} {...topic} isInputAvailable={!isOfflineMode} onEndReached={loadOlder} />
  );
};

/** What is said about one page or answer of the open session. */
export const ChatRoomByTopic = (props: TopicProps) => {
  const contentId = useAppSelector(contentSelector)?.contentId;
  return (
    contentId !== undefined && (
      <TopicOfSession
        key={`${props.topicType}/${props.topicId}`}
        {...props}
        contentId={contentId}
      />
    )
  );
};

const styles = StyleSheet.create({
  area: {flex: 1, backgroundColor: palette.surface},
  hidden: {display: 'none'},
  input: {borderTopWidth: 2 * StyleSheet.hairlineWidth, borderTopColor: '#D9D5DC'},
});
