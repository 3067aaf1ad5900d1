import {StyleSheet, View} from 'react-native';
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

/** An answer, and what is said about it. */
const DiscussAnswerContainer = ({route}: {route: {params: {answer: FormAnswerListItem}}}) => {
  const {answer} = route.params;
  const {id, pageId, question} = answer;
  const dispatch = useAppDispatch();
  // The page may have changed, or left the session, since the answers were listed.
  const page = useAppSelector(state => pageListSelector(state).find(one => one.pageId === pageId));
  return (
    <View style={styles.screen}>
      <SessionHeader title="Discuss" subTitle={question} goBack={goBack} />
      <GiveWayToKeyboard>
        <AnswerItem
          answer={{...answer, page}}
          withFormName={false}
          withQuestion={false}
          onOpenPage={page && (() => dispatch(openPage({pageId})))}
        />
      </GiveWayToKeyboard>
      <ChatRoomByTopic topicId={id} topicType={ChatTopic.Answer} />
    </View>
  );
};

export default DiscussAnswerContainer;

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
