import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {ChatRoomByTopic} from '@/chat/topic/ChatRoomByTopic';
import {openPage} from '@/core/actions/pageActions';
import {goBack} from '@/core/navigation/navigationService';
import {ChatTopic} from '@/core/records/chatTopics';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {SessionHeader} from '@/ui/components/headers';
import {GiveWayToKeyboard} from '@/ui/components/layout/GiveWayToKeyboard';
import {palette} from '@/ui/theme/palette';
import {AnswerItem} from './AnswerItem';
import type {FormAnswerListItem} from './answerListMapper';

/** Of the window: a longer answer scrolls, and leaves its discussion room. */
const LARGEST_PART = 0.3;

/** An answer, and what is said about it. */
const DiscussAnswerContainer = ({route}: {route: {params: {answer: FormAnswerListItem}}}) => {
  const {answer} = route.params;
  const {id, pageId, question} = answer;
  const dispatch = useAppDispatch();
  const {height} = useWindowDimensions();
  // The page may have changed, or left the session, since the answers were listed.
  const page = useAppSelector(state => pageListSelector(state).find(one => one.pageId === pageId));
  return (
    <View style={styles.screen}>
      <SessionHeader title="Discuss" subTitle={question} goBack={goBack} />
      <GiveWayToKeyboard>
        <ScrollView style={{maxHeight: height * LARGEST_PART}}>
          <AnswerItem
            answer={{...answer, page}}
            withFormName={false}
            withQuestion={false}
            isWhole
            onOpenPage={page && (() => dispatch(openPage({pageId})))}
          />
        </ScrollView>
      </GiveWayToKeyboard>
      <ChatRoomByTopic topicId={id} topicType={ChatTopic.Answer} />
    </View>
  );
};

export default DiscussAnswerContainer;

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
