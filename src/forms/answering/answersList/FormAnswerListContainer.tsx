import {useEffect, useMemo, useRef} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {arrayToMapById} from '@/core/helpers/collections';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {pageListMap} from '@/core/selectors/selectedQuestionSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import {PullToRefresh} from '@/platform/pullToRefresh';
import Icon from '@/ui/components/display/Icon';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Spinner} from '@/ui/components/layout/Spinner';
import {useInfiniteScroll} from '@/ui/hooks/useInfiniteScroll';
import {AnswerItem} from './AnswerItem';
import {
  answerListMapper,
  type FormAnswerListItem,
  type ServerListedAnswer,
} from './answerListMapper';
import type {AnswersFilter} from './answersFilter';

type FormAnswerListContainerProps = {
  /** Shows on which page each answer was given, and not which form and question it answers. */
  imagePreviewAvailable: boolean;
  filter: AnswersFilter;
  getAnswerList: (
    filter: AnswersFilter,
    skip: number,
    take: number,
  ) => Promise<ServerListedAnswer[]>;
  onAnswerPress: (answer: FormAnswerListItem) => void;
};

const PAGE_SIZE = 25;

/** Anybody's answers, as many as the user scrolls through. */
export const FormAnswerListContainer = ({
  imagePreviewAvailable,
  filter,
  getAnswerList,
  onAnswerPress,
}: FormAnswerListContainerProps) => {
  const store = useAppStore();
  const formWord = useAppSelector(formWordSelector);
  const pages = useAppSelector(pageListMap);
  const errorMessage = `Cannot load ${formWord} answers. Please try later.`;
  const list = useInfiniteScroll<FormAnswerListItem>({
    pageSize: PAGE_SIZE,
    getNextItems: async (skip, take) => {
      const answers = await getAnswerList(filter, skip, take);
      const state = store.getState();
      const users = arrayToMapById(currentContentUsersSelector(state), ({Id}) => Id);
      return answerListMapper(answers, pageListMap(state), users);
    },
    errorMessage,
    offlineErrorMessage: `The list of ${formWord} answers cannot be received. This action is not available offline.`,
  });
  const {entityList, isProcessing, isRefreshing, paginationId} = list;
  const {startAnew, reloadItems, loadNextItems} = list;

  const shownFilter = useRef(filter);
  useEffect(() => {
    if (shownFilter.current !== filter) {
      shownFilter.current = filter;
      startAnew();
    }
  }, [filter, startAnew]);

  // Pages come and go while the list is open.
  const answers = useMemo(
    () => entityList.map(answer => ({...answer, page: pages.get(answer.pageId)})),
    [entityList, pages],
  );

  const emptyList = list.isFailed ? (
    <ErrorMessageWithRetry message={errorMessage} onRety={() => reloadItems(true)} />
  ) : (
    <View style={styles.empty}>
      <Icon type="material-community" name="comment-check-outline" size={54} color="#000" />
      <EmptyListText text="No answers were given..." />
    </View>
  );

  return (
    <PullToRefresh isRefreshing={isRefreshing} onRefresh={() => reloadItems()}>
      {refreshControl => (
        <FlatList
          data={answers}
          keyExtractor={({id}) => `${paginationId}-${id}`}
          refreshControl={refreshControl}
          onEndReached={loadNextItems}
          ListEmptyComponent={isProcessing ? undefined : emptyList}
          ListFooterComponent={
            isProcessing && !isRefreshing ? <Spinner style={styles.spinner} /> : undefined
          }
          renderItem={({item}) => (
            <AnswerItem
              answer={item}
              withImage={imagePreviewAvailable}
              withFormName={!imagePreviewAvailable}
              withQuestion={!imagePreviewAvailable}
              onPress={() => onAnswerPress(item)}
            />
          )}
        />
      )}
    </PullToRefresh>
  );
};

const styles = StyleSheet.create({
  empty: {alignItems: 'center', paddingTop: 60, opacity: 0.7},
  spinner: {padding: 20},
});
