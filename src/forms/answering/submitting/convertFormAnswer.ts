import {select} from 'typed-redux-saga';
import type {ControlAnswer, FormAnswerRequest, SubmittedFormAnswer} from '@/core/records/answer';
import {relatedPageIdsSelector} from '@/core/selectors/queuesSelectors';
import {pageListMap, selectedPageIdSelector} from '@/core/selectors/selectedQuestionSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';

/** An answer as the service takes it, given by the signed-in user in the open session now. */
export function* convertFormAnswer(
  {FormControlId, Value, OptionId = []}: ControlAnswer,
  {answerPageId}: Pick<SubmittedFormAnswer, 'answerPageId'>,
  contentFormId: number,
  selectedTabs: number[] = [],
) {
  const userId = yield* select(currentUserIdSelector);
  const content = yield* select(contentSelector);
  if (userId === undefined || !content) {
    throw new Error('An answer needs somebody who gives it, and a session');
  }
  const chosenId = answerPageId ?? (yield* select(selectedPageIdSelector));
  // The service can have made its own page of the chosen one since.
  const pageId = (yield* select(relatedPageIdsSelector)).get(chosenId ?? 0) ?? chosenId;
  const page = (yield* select(pageListMap)).get(pageId ?? 0);
  return {
    UserId: userId,
    ContentId: content.contentId,
    ContentFormId: contentFormId,
    FormControlId,
    PageId: pageId,
    Value,
    // Where in the film, or that there is none
    Timestamp: page?.isVideo ? 0 : -1,
    OptionsIds: OptionId,
    FormTabsIds: selectedTabs,
    CreatedOn: new Date().toISOString(),
  } satisfies FormAnswerRequest as FormAnswerRequest;
}
