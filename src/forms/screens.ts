import {fetchAhead, lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

const DiscussAnswer = lazyScreen(() => import('./answering/answersList/DiscussAnswerContainer'));

export const formsScreens: ScreenTable = {
  [routes.Forms]: lazyScreen(() => import('./FormNavigation')),
  [routes.FormList]: lazyScreen(() => import('./list/FormListContainer')),
  [routes.FormAttach]: lazyScreen(() => import('./attach/AtachFormContainer')),
  [routes.FormRecords]: lazyScreen(() => import('./records/FormRecordsContainer')),
  [routes.FormRecordAnswers]: lazyScreen(() => import('./records/FormRecordAnswersContainer')),
  [routes.SelectedForm]: lazyScreen(() => import('./answering/selectedForm/SelectedFormContainer')),
  [routes.SelectedQuestion]: lazyScreen(
    () => import('./answering/question/SelectedQuestionContainer'),
  ),
  [routes.FormWithAnswers]: lazyScreen(
    () => import('./answering/listMode/SelectedFormWithAnswers'),
  ),
  [routes.AnswersListByFormControl]: lazyScreen(
    () => import('./answering/answersList/AnswersListByControlContainer'),
  ),
  [routes.FormAnswersByPage]: lazyScreen(
    () => import('./answering/answersList/AnswersListByPageContainer'),
  ),
  [routes.DiscussAnswer]: DiscussAnswer,
  [routes.DiscussAnswerByPage]: DiscussAnswer,
  [routes.QuestionInfo]: lazyScreen(() => import('./answering/questionInfo/QuestionInfoContainer')),
  [routes.QuestionInfoMedia]: lazyScreen(
    () => import('./answering/questionInfo/QuestionInfoMediaContainer'),
  ),
};

// It would only be fetched when it first shows, but dates are also asked for without a network.
fetchAhead(() => import('@/ui/components/inputs/DayChoice'));
