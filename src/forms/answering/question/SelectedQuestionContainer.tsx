/*
 * Runs the answering of one question: it finds the form and the control, picks the answer to start
 * from, takes the user's changes and submits the result. Changes go to setOnPage from
 * useQuestionPage, which is given the same unsent object that submit reads, so the two must not be
 * separated. After a submit the unsent answer is cleared, and a ref blocks further presses and
 * changes until the screen is gone.
 */
import {useRef, useState} from 'react';
import {submitFormAnswers} from '@/core/actions/formActions';
import {goBack, navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import type {ContentForm, FormControl} from '@/core/records/form';
import {isQuestionInfoAvailableSelector} from '@/core/selectors/appSettingsSelectors';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {reviewDisabledControlIdsByTabSelector} from '@/core/selectors/reviewSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {answerIdMapper} from '@/forms/backup/answerConverters';
import {getDefaultTabs} from '@/forms/backup/backupReaders';
import {useBackupFormData} from '@/forms/backup/useBackupFormData';
import {FORM_VALIDATION_MESSAGE} from '@/forms/formMessages';
import {toStart} from '@/forms/widgets/question';
import {showAlert} from '@/platform/alert';
import {withErrorBoundary} from '@/ui/components/errors';
import {Processing} from '@/ui/components/layout/Processing';
import {useOffline} from '@/ui/hooks/useOffline';
import {describeAnswer} from '../describeAnswer';
import {useUnsentAnswers} from '../unsent/useUnsentAnswers';
import {useFormOfScreen} from '../useFormOfScreen';
import {SelectedQuestion} from './SelectedQuestion';
import {useQuestionPage} from './useQuestionPage';

/**
 * Without selectedTabs the look-up of answers uses the form's default tabs, while the submit
 * passes the value on as it came, undefined included.
 */
type QuestionParams = {controlId: number; contentFormId: number; selectedTabs?: number[]};

const mayAnswerSelector = userSessionPermissionSelector(SessionPermission.AnswerQuestions);

/**
 * True if one of the control's tab lists under review contains all the selected tabs. With the
 * lists [1, 2] and [3], the selection [2] gives true and [2, 3] false. An empty selection matches
 * whatever list there is, and a control missing from the map gives false.
 */
const useIsOnReview = ({controlId, selectedTabs = []}: QuestionParams) =>
  (useAppSelector(reviewDisabledControlIdsByTabSelector).get(controlId) ?? []).some(tabs =>
    selectedTabs.every(id => tabs.includes(id)),
  );

type QuestionOfFormProps = {params: QuestionParams; form: ContentForm; control: FormControl};

/**
 * Rendered only once the form and the control are there, so the initial state below can rely on
 * both.
 */
const QuestionOfForm = ({params, form, control}: QuestionOfFormProps) => {
  const {contentFormId, selectedTabs} = params;
  const dispatch = useAppDispatch();
  const formWord = useAppSelector(formWordSelector);
  const mayAnswer = useAppSelector(mayAnswerSelector);
  const isInfoAvailable = useAppSelector(isQuestionInfoAvailableSelector);
  const isControlOnReview = useIsOnReview(params);
  const {isOfflineMode, isOfflineAvailable} = useOffline();

  // What arrives later changes nothing under the user's hands.
  const {getAnswers} = useBackupFormData();
  const tabs = selectedTabs ?? getDefaultTabs(form);
  const unsent = useUnsentAnswers(contentFormId, answerIdMapper(control.controlId, tabs));
  // The initializer runs on the first render only. An answer that was begun goes before the
  // submitted one as the start, but submitted is kept apart because its pageId is needed below.
  const [{submitted, start}] = useState(() => {
    const answer = getAnswers(contentFormId, tabs).get(control.controlId);
    const begun = unsent.getGiven(control.controlId);
    return {submitted: answer, start: begun ? toStart(begun) : answer};
  });
  const question = {control, contentFormId, selectedTabs};
  const {page, openFolder, setOnPage} = useQuestionPage(question, unsent, submitted?.pageId);
  /** The screen still takes presses while it slides away. */
  const isSubmitted = useRef(false);

  const submit = () => {
    // Without this, a second press would go on to another dispatch or, with the unsent answer
    // cleared, to the alert.
    if (isSubmitted.current) {
      return;
    }
    // The screen holds a single question, so the first entry is enough; it is undefined when there
    // is no answer to send.
    const [answer] = unsent.getAnswers();
    if (answer && page) {
      const answerInfo = {...describeAnswer(form, control, answer, selectedTabs), page};
      const newAnswers = [{answersData: answer, answerInfo}];
      // The order matters: the answer is dispatched before its unsent copy is cleared, and the
      // flag is set before goBack starts to close the screen.
      dispatch(submitFormAnswers({newAnswers, contentFormId, selectedTabs}));
      unsent.clear();
      isSubmitted.current = true;
      goBack();
      return;
    }
    const noPage = `No page selected.\nPlease add content to answer ${formWord}.`;
    // The missing page is told first: with neither page nor answer the user reads noPage, and the
    // validation message appears only when there is a page.
    showAlert(form.formName, page ? FORM_VALIDATION_MESSAGE : noPage);
  };

  return (
    <SelectedQuestion
      formName={form.formName}
      control={control}
      answer={start}
      page={page}
      disabled={(isOfflineMode && !isOfflineAvailable) || !mayAnswer || isControlOnReview}
      isControlOnReview={isControlOnReview}
      isInfoAvailable={Boolean(isInfoAvailable) && control.info !== null}
      isAnswersListAvailable={!isOfflineMode}
      openQuestionInfo={() => navigateToRoute(routes.QuestionInfo, {control, label: control.label})}
      openAnswersList={() =>
        navigateToRoute(routes.AnswersListByFormControl, {control, contentFormId})
      }
      onChange={answer => {
        // A change reported after the submit would otherwise be taken as a new answer to a
        // question that is already done.
        if (!isSubmitted.current) {
          setOnPage(answer);
        }
      }}
      submit={submit}
      openFolder={openFolder}
    />
  );
};

/** One question, the page that it is answered on, and the choice of another page. */
const SelectedQuestionContainer = ({route: {params}}: {route: {params: QuestionParams}}) => {
  const {form} = useFormOfScreen(params.contentFormId, params.controlId);
  // Undefined while there is no form, and also when the form lacks this control; both show
  // Processing.
  const control = form?.controls.find(({controlId}) => controlId === params.controlId);
  // The key makes other params mount QuestionOfForm anew, since its initial state and isSubmitted
  // would otherwise stay those of the previous question. Form 5, control 12 and tabs [1, 2] give
  // "5,12,1,2".
  return form && control ? (
    <QuestionOfForm
      key={[params.contentFormId, control.controlId, params.selectedTabs].join()}
      params={params}
      form={form}
      control={control}
    />
  ) : (
    <Processing />
  );
};

export default withErrorBoundary(SelectedQuestionContainer);
