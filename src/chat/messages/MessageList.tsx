import {FlashList, type FlashListRef, type ViewToken} from '@shopify/flash-list';
import Color from 'color';
import {type Ref, useCallback, useEffect, useImperativeHandle, useMemo, useRef} from 'react';
import {ActivityIndicator, Keyboard, StyleSheet, View} from 'react-native';
import {sortRows} from '@/platform/readingOrder';
import {RoundButton} from '@/ui/components/buttons';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {useLatest} from '@/ui/hooks/useLatest';
import {useToday} from '@/ui/hooks/useToday';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import type {FormattedMessage} from '../state/chatMessage';
import {PlayingAudioUrlProvider} from './AudioMessage';
import {MessageContainer} from './MessageContainer';

export type MessageListHandle = {
  scrollToNewest(): void;
  /** Brings the message to the top, as far as there are enough newer ones. */
  scrollToMessage(messageId: number): Promise<void>;
};

type MessageListProps = {
  ref?: Ref<MessageListHandle>;
  /** The newest first */
  messagesList: FormattedMessage[];
  isLoadingPrevMessages: boolean;
  withTranslation?: boolean;
  /**
   * The user comes near the oldest message. The owner of the list decides whether there is more. A page that
   * failed is asked for again once for each new scroll.
   */
  onEndReached: (isNewScroll: boolean) => void;
  firsUnreadMessageId?: number;
  /** False while the list is on its way to the first unread message. */
  isScrollToUnreadEnds?: boolean;
  isScrollToBeginAvailable: boolean;
  onViewableItemsChanged: (messageIds: number[]) => void;
};

const getKey = ({messageId}: FormattedMessage) => String(messageId);

/** Begins with the newest message; those in view stay where they are when others come in around them. */
const fromBottom = {startRenderingFromBottom: true};
const viewabilityConfig = {itemVisiblePercentThreshold: 50, minimumViewTime: 10};

const MOST_TRIES = 5;
/** After it the user scrolls anew. */
const SCROLL_PAUSE = 300;
/** Less than a message */
const NEAR_BOTTOM = 60;

/** Of the button that leads to the newest message. */
const NEWEST_SIZE = 40;

/** The list draws a new row a moment after it got it. */
const DRAWING_TIME = 1000;

/** Which messages have come since the list first showed some. */
const useNewMessages = (newestId?: number) => {
  const shownId = useRef<number>(undefined);
  useEffect(() => {
    const show = () => {
      shownId.current = newestId;
    };
    if (shownId.current === undefined) {
      return show();
    }
    const timer = setTimeout(show, DRAWING_TIME);
    return () => clearTimeout(timer);
  }, [newestId]);
  return useCallback(
    (messageId: number) => shownId.current !== undefined && messageId > shownId.current,
    [],
  );
};

/** The messages of a chat, the newest at the bottom. */
const FilledMessageList = ({
  ref,
  messagesList,
  isLoadingPrevMessages,
  withTranslation = false,
  onEndReached,
  firsUnreadMessageId,
  isScrollToUnreadEnds = true,
  isScrollToBeginAvailable,
  onViewableItemsChanged,
}: MessageListProps) => {
  const {primary} = useTheme().colors;
  const list = useRef<FlashListRef<FormattedMessage>>(null);
  const messages = useMemo(() => [...messagesList].reverse(), [messagesList]);
  const isNew = useNewMessages(messagesList[0]?.messageId);
  const today = useToday();
  const latest = useLatest({messages, onEndReached});
  const isAtBottom = useRef(true);
  const lastOffset = useRef(0);
  const lastScrollAt = useRef(0);
  const isNewScroll = useRef(false);
  const lastHeight = useRef(0);
  const isSearching = useRef(false);

  const scrollToNewest = () => void list.current?.scrollToEnd({animated: true});
  useImperativeHandle(ref, () => ({
    scrollToNewest,
    scrollToMessage: async messageId => {
      isSearching.current = true;
      // Rows that have just come are still finding their heights: the first try can miss.
      for (let tries = 0; tries < MOST_TRIES; tries++) {
        await new Promise(resolve => setTimeout(resolve, 100));
        const index = latest.current.messages.findIndex(one => one.messageId === messageId);
        if (index < 0 || !isSearching.current) {
          return;
        }
        await list.current?.scrollToIndex({index, animated: tries === 0, viewPosition: 0});
        if (!isSearching.current) {
          return scrollToNewest();
        }
        const {startIndex = 0, endIndex = 0} = list.current?.computeVisibleIndices() ?? {};
        if (startIndex <= index && index <= endIndex) {
          return;
        }
      }
    },
  }));

  /** The user's wish ends a search that is still under way, or it would take him back. */
  const leaveForNewest = () => {
    isSearching.current = false;
    scrollToNewest();
  };

  const askForOlder = useCallback(() => {
    const {getAbsoluteLastScrollOffset, getWindowSize} = list.current ?? {};
    const offset = getAbsoluteLastScrollOffset?.();
    if (offset !== undefined && getWindowSize && offset <= getWindowSize().height) {
      latest.current.onEndReached(isNewScroll.current);
      isNewScroll.current = false;
    }
  }, [latest]);

  /** Also at the very top, where nothing moves any more. */
  const tryToScroll = () => {
    isNewScroll.current ||= Date.now() - lastScrollAt.current > SCROLL_PAUSE;
    lastScrollAt.current = Date.now();
    askForOlder();
  };

  const onScroll = () => {
    const {current} = list;
    if (current) {
      const offset = current.getAbsoluteLastScrollOffset();
      const end = current.getChildContainerDimensions().height - current.getWindowSize().height;
      // What grows above moves the list down: only a scroll back leaves the newest message.
      isAtBottom.current =
        end - offset < NEAR_BOTTOM || (isAtBottom.current && offset >= lastOffset.current);
      lastOffset.current = offset;
    }
    tryToScroll();
  };

  // A short chat asks on without a scroll, until it fills the screen.
  const oldestId = messages[0]?.messageId;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page of older messages counts
  useEffect(() => {
    const timer = setTimeout(askForOlder, 300);
    return () => clearTimeout(timer);
  }, [oldestId, isLoadingPrevMessages, askForOlder]);

  /** The keyboard takes its room from the list, and translations grow: the last message stays in view. */
  const stayAtBottom = () => {
    if (isAtBottom.current) {
      requestAnimationFrame(() => list.current?.scrollToEnd({animated: false}));
    }
  };

  /**
   * A chat that fits into the window never scrolls. The list then goes on counting from where it expected to
   * begin, and leaves out messages that show.
   */
  const idsInView = useRef<number[]>([]);
  const reportView = useLatest((ids: number[]) => {
    const {current} = list;
    const isWhole =
      current &&
      current.getFirstItemOffset() + current.getChildContainerDimensions().height <=
        current.getWindowSize().height &&
      // Until then their heights are guessed.
      messages.every((_, index) => current.getLayout(index)?.isHeightMeasured);
    const inView = isWhole ? messages.map(({messageId}) => messageId) : ids;
    if (inView.join() !== idsInView.current.join()) {
      idsInView.current = inView;
      onViewableItemsChanged(inView);
    }
  });

  const onDrawn = () => {
    // The list is still in the middle of drawing.
    requestAnimationFrame(() => reportView.current(idsInView.current));
    sortRows(list.current);
    const height = list.current?.getChildContainerDimensions().height ?? 0;
    const hasGrown = height > lastHeight.current;
    lastHeight.current = height;
    if (hasGrown && isScrollToUnreadEnds) {
      stayAtBottom();
    }
  };

  const renderItem = useCallback(
    ({item, index}: {item: FormattedMessage; index: number}) => (
      <MessageContainer
        messageData={item}
        previousMessageData={messages[index - 1]}
        today={today}
        withTranslation={withTranslation}
        withAnimation={isNew(item.messageId)}
        isFirstUnreadMessage={item.messageId === firsUnreadMessageId}
      />
    ),
    [messages, today, withTranslation, firsUnreadMessageId, isNew],
  );

  const onViewChange = useCallback(
    ({viewableItems}: {viewableItems: ViewToken<FormattedMessage>[]}) =>
      reportView.current(viewableItems.map(({item}) => item.messageId)),
    [reportView],
  );

  return (
    <View style={styles.area} onLayout={stayAtBottom}>
      <FlashList
        ref={list}
        data={messages}
        renderItem={renderItem}
        keyExtractor={getKey}
        maintainVisibleContentPosition={fromBottom}
        onScroll={onScroll}
        onCommitLayoutEffect={onDrawn}
        viewabilityConfig={viewabilityConfig}
        onViewableItemsChanged={onViewChange}
        ListHeaderComponent={
          <View style={styles.older}>
            {isLoadingPrevMessages && isScrollToUnreadEnds && (
              <ActivityIndicator
                size="large"
                color={palette.inactive}
                accessibilityLabel="Loading older messages"
              />
            )}
          </View>
        }
        keyboardShouldPersistTaps="always"
        onScrollBeginDrag={() => {
          Keyboard.dismiss();
          tryToScroll();
        }}
        {...({onWheel: tryToScroll} as object)}
      />
      {!isScrollToUnreadEnds && (
        <ActivityIndicator
          size="small"
          color={palette.inactive}
          accessibilityLabel="Looking for unread messages"
          style={styles.corner}
        />
      )}
      {isScrollToBeginAvailable && (
        <RoundButton
          icon={{name: 'arrow-down', type: 'material-community', size: 30, color: '#000'}}
          accessibilityLabel="Newest messages"
          onPress={leaveForNewest}
          drawnSize={NEWEST_SIZE}
          containerStyle={styles.corner}
          style={[styles.newest, {backgroundColor: Color(primary).alpha(0.5).string()}]}
        />
      )}
    </View>
  );
};

const EmptyMessageList = ({isLoadingPrevMessages}: MessageListProps) => (
  <View style={[styles.area, styles.empty]}>
    {isLoadingPrevMessages ? (
      <ActivityIndicator
        size="large"
        color={palette.inactive}
        accessibilityLabel="Loading"
        style={styles.loading}
      />
    ) : (
      <>
        <Icon name="chat" size={54} color={palette.inactive} />
        <Text style={styles.emptyText}>Chat history is empty...</Text>
      </>
    )}
  </View>
);

export const MessageList = (props: MessageListProps) => (
  <PlayingAudioUrlProvider>
    {props.messagesList.length > 0 ? (
      <FilledMessageList {...props} />
    ) : (
      <EmptyMessageList {...props} />
    )}
  </PlayingAudioUrlProvider>
);

const styles = StyleSheet.create({
  area: {flex: 1, backgroundColor: palette.surface},
  // Below lies the day of the oldest message.
  older: {height: 50, justifyContent: 'center', marginBottom: 32},
  corner: {position: 'absolute', right: 5, bottom: 5},
  newest: {width: NEWEST_SIZE, height: NEWEST_SIZE, minHeight: NEWEST_SIZE, margin: 0},
  empty: {alignItems: 'center', justifyContent: 'center', paddingBottom: 50, overflow: 'hidden'},
  emptyText: {fontSize: 18, color: palette.inactive},
  loading: {position: 'absolute', top: 10},
});
