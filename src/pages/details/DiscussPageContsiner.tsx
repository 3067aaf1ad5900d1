/*
 * The screen for talking about one page: a header, a card with the page's name, owner and time,
 * and the chat below. The page id from the route ties them together, as it finds the listed page,
 * opens it on a press of the card and serves as the topic of the chat.
 */
import {StyleSheet, View} from 'react-native';
import {ChatRoomByTopic} from '@/chat/topic/ChatRoomByTopic';
import {openPage} from '@/core/actions/pageActions';
import {writeFullTime} from '@/core/helpers/dates';
import {goBack} from '@/core/navigation/navigationService';
import {ChatTopic} from '@/core/records/chatTopics';
import {useAppDispatch} from '@/core/store/hooks';
import {SessionHeader} from '@/ui/components/headers';
import {GiveWayToKeyboard} from '@/ui/components/layout/GiveWayToKeyboard';
import {palette} from '@/ui/theme/palette';
import {getPageName} from '../getPageName';
import {PageCard, PageInfoText} from './PageCard';
import {useListedPage} from './useListedPage';

const DiscussPageContsiner = ({route}: {route: {params: {pageId: number}}}) => {
  const {pageId} = route.params;
  const dispatch = useAppDispatch();
  // May be undefined when the page is not listed. The card is then left out and the header has no
  // subtitle, but the chat still works, since it needs the id alone.
  const page = useListedPage(pageId);
  return (
    <View style={styles.screen}>
      <SessionHeader title="Discuss" subTitle={page?.name} goBack={goBack} />
      <GiveWayToKeyboard>
        {page && (
          <PageCard page={page} onPress={() => dispatch(openPage({pageId}))}>
            <PageInfoText icon="image">{getPageName(page)}</PageInfoText>
            <PageInfoText icon="account-circle">{page.owner.name}</PageInfoText>
            <PageInfoText icon="clock-time-four-outline">
              {writeFullTime(page.createdOn)}
            </PageInfoText>
          </PageCard>
        )}
      </GiveWayToKeyboard>
      <ChatRoomByTopic topicId={pageId} topicType={ChatTopic.Page} />
    </View>
  );
};

export default DiscussPageContsiner;

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
