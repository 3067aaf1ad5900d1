import {useEffect, useRef, useState} from 'react';
import {resetSelectedQuestion, setControl, submitFormAnswers} from '@/core/actions/formActions';
import {goBack, navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import type {ControlAnswer} from '@/core/records/answer';
import type {ContentForm, FormControl} from '@/core/records/form';
import {isQuestionInfoAvailableSelector} from '@/core/selectors/appSettingsSelectors';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {reviewDisabledControlIdsByTabSelector} from '@/core/selectors/reviewSelectors';
import {selectedPageSelector} from '@/core/selectors/selectedQuestionSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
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

type QuestionParams = {controlId: number; contentFormId: number; selectedTabs?: number[]};

const mayAnswerSelector = userSessionPermissionSelector(SessionPermission.AnswerQuestions);

const useIsOnReview = ({controlId, selectedTabs = []}: QuestionParams) =>
  (useAppSelector(reviewDisabledControlIdsByTabSelector).get(controlId) ?? []).some(tabs =>
    selectedTabs.every(id => tabs.includes(id)),
  );

type QuestionOfFormProps = {params: QuestionParams; form: ContentForm; control: FormControl};

const QuestionOfForm = ({params, form, control}: QuestionOfFormProps) => {
  const {contentFormId, selectedTabs} = params;
  const {dispatch, getState} = useAppStore();
  const page = useAppSelector(selectedPageSelector);
  const formWord = useAppSelector(formWordSelector);
  const mayAnswer = useAppSelector(mayAnswerSelector);
  const isInfoAvailable = useAppSelector(isQuestionInfoAvailableSelector);
  const isControlOnReview = useIsOnReview(params);
  const {isOfflineMode, isOfflineAvailable} = useOffline();

  // What arrives later changes nothing under the user's hands.
  const {getAnswers} = useBackupFormData();
  const tabs = selectedTabs ?? getDefaultTabs(form);
  const unsent = useUnsentAnswers(contentFormId, answerIdMapper(control.controlId, tabs));
  const getBegun = () => unsent.getGiven(control.controlId);
  const [start] = useState(() => {
    const begun = getBegun();
    return begun ? toStart(begun) : getAnswers(contentFormId, tabs).get(control.controlId);
  });
  /** The screen still takes presses while it slides away. */
  const isSubmitted = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a form that is loaded anew opens no other question
  useEffect(() => {
    dispatch(setControl({control, contentFormId, selectedTabs, pageId: getBegun()?.pageId}));
    return () => void dispatch(resetSelectedQuestion());
  }, [dispatch, control.controlId, contentFormId]);

  /** An answer goes along to the page that is chosen after it, and stays with one that is gone. */
  const setOnPage = (answer: ControlAnswer) => {
    const pageId = selectedPageSelector(getState())?.pageId ?? getBegun()?.pageId;
    unsent.set({...answer, pageId});
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => {
    const begun = getBegun();
    if (begun) {
      setOnPage(begun);
    }
  }, [page?.pageId]);

  const submit = () => {
    if (isSubmitted.current) {
      return;
    }
    const [answer] = unsent.getAnswers();
    if (answer && page) {
      const answerInfo = {...describeAnswer(form, control, answer, selectedTabs), page};
      const newAnswers = [{answersData: answer, answerInfo}];
      dispatch(submitFormAnswers({newAnswers, contentFormId, selectedTabs}));
      unsent.clear();
      isSubmitted.current = true;
      goBack();
      return;
    }
    const noPage = `No page selected.\nPlease add content to answer ${formWord}.`;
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
        if (!isSubmitted.current) {
          setOnPage(answer);
        }
      }}
      submit={submit}
      getAnsweredPageId={() => getBegun()?.pageId}
    />
  );
};

/** One question, the page that it is answered on, and the choice of another page. */
const SelectedQuestionContainer = ({route: {params}}: {route: {params: QuestionParams}}) => {
  const {form} = useFormOfScreen(params.contentFormId, params.controlId);
  const control = form?.controls.find(({controlId}) => controlId === params.controlId);
  return form && control ? (
    <QuestionOfForm key={control.controlId} params={params} form={form} control={control} />
  ) : (
    <Processing />
  );
};

export default withErrorBoundary(SelectedQuestionContainer);
