import {useCallback, useMemo, useState} from 'react';
import {submitFormAnswers} from '@/core/actions/formActions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {ContentType} from '@/core/records/mediaTypes';
import {
  isQuestionInfoAvailableSelector,
  tenantSettingsSelector,
} from '@/core/selectors/appSettingsSelectors';
import {pagesAvailableInFormSelector} from '@/core/selectors/selectedQuestionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import type {RootState} from '@/core/store/rootReducer';
import {FORM_NO_PAGE_AVAILABLE_MESSAGE, FORM_VALIDATION_MESSAGE} from '@/forms/formMessages';
import {showAlert} from '@/platform/alert';
import {withErrorBoundary} from '@/ui/components/errors';
import {Processing} from '@/ui/components/layout/Processing';
import {useOffline} from '@/ui/hooks/useOffline';
import {describeAnswer} from '../describeAnswer';
import {useUnsentAnswers} from '../unsent/useUnsentAnswers';
import {useFormOfScreen} from '../useFormOfScreen';
import type {QuestionSurroundings} from './ControlWithAnswerContainer';
import {FormWithAnswers} from './FormWithAnswers';

const mayAnswerSelector = userSessionPermissionSelector(SessionPermission.AnswerQuestions);

/** All answers of a form are given on one page: the drawing board if there is one. */
const answerPageSelector = (state: RootState) => {
  const pages = pagesAvailableInFormSelector(state);
  return pages.find(({contentType}) => contentType === ContentType.DrawingBoard) ?? pages[0];
};

type SelectedFormWithAnswersProps = {
  route: {params: {contentFormId: number; controlId?: number; isScrollEnable?: boolean}};
};

/** A form with all its questions on one screen, answered together. */
const SelectedFormWithAnswers = ({route}: SelectedFormWithAnswersProps) => {
  const {contentFormId, controlId, isScrollEnable} = route.params;
  const dispatch = useAppDispatch();
  const data = useFormOfScreen(contentFormId);
  const {form, getQuestionStatuses, getAnswers, getControls, getCounters} = data;
  const {
    formTitle = 'Form',
    formsTitle = 'Forms',
    isFormConfirmationEnabled = false,
  } = useAppSelector(tenantSettingsSelector);
  const page = useAppSelector(answerPageSelector);
  const mayAnswer = useAppSelector(mayAnswerSelector);
  const isQuestionInfoAvailable = Boolean(useAppSelector(isQuestionInfoAvailableSelector));
  const {isOfflineMode, isOfflineAvailable} = useOffline();

  const unsent = useUnsentAnswers(contentFormId);
  /** The question to show first, until the user is done with it. */
  const [soughtId, setSoughtId] = useState(isScrollEnable ? controlId : undefined);

  const statuses = useMemo(
    () => getQuestionStatuses(contentFormId),
    [getQuestionStatuses, contentFormId],
  );
  const answers = useMemo(() => getAnswers(contentFormId), [getAnswers, contentFormId]);
  const elements = useMemo(() => getControls(form, statuses), [getControls, form, statuses]);
  const countersValues = useMemo(() => getCounters(form), [getCounters, form]);

  const hasPage = page !== undefined;
  const tellInvalid = useCallback(
    () => showAlert(formTitle, hasPage ? FORM_VALIDATION_MESSAGE : FORM_NO_PAGE_AVAILABLE_MESSAGE),
    [formTitle, hasPage],
  );
  const surroundings: QuestionSurroundings | undefined = useMemo(
    () =>
      form && {
        form,
        unsent,
        hasPage,
        mayAnswer,
        isQuestionInfoAvailable,
        isOfflineMode,
        tellInvalid,
      },
    [form, unsent, hasPage, mayAnswer, isQuestionInfoAvailable, isOfflineMode, tellInvalid],
  );

  const submit = () => {
    // Pages come and go while the user fills in the form. An answer on one that is gone would be lost.
    if (!form || !page) {
      tellInvalid();
      return;
    }
    const newAnswers = unsent.getAnswers().flatMap(answersData => {
      const {FormControlId: formControlId} = answersData;
      const control = form.controls.find(({controlId: id}) => id === formControlId);
      return control
        ? {
            formControlId,
            answersData,
            answerPageId: page.pageId,
            answerInfo: {...describeAnswer(form, control, answersData), page},
          }
        : [];
    });
    dispatch(submitFormAnswers({newAnswers, contentFormId}));
    unsent.clear();
    setSoughtId(undefined);
  };

  return surroundings ? (
    <FormWithAnswers
      surroundings={surroundings}
      formTitle={formTitle}
      formsTitle={formsTitle}
      elements={elements}
      statuses={statuses}
      answers={answers}
      countersValues={countersValues}
      soughtId={soughtId}
      areOldAnswersHidden={isFormConfirmationEnabled}
      isConfirmationAvailable={mayAnswer && isFormConfirmationEnabled}
      isSubmitAvailable={mayAnswer && (!isOfflineMode || isOfflineAvailable)}
      submit={submit}
    />
  ) : (
    <Processing />
  );
};

export default withErrorBoundary(SelectedFormWithAnswers);
