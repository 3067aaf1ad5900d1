import {call, put, select} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {toWholeNumber} from '@/core/api/outsideValues';
import {resetStack} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {formViewModeTypes} from '@/core/records/form';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {formListSelector} from '@/forms/list/formListSelectors';

export function* tellFormIsMissing() {
  yield* put(addNotification({text: `Can't find ${yield* select(formWordSelector)} in session`}));
}

/** Opens a question inside the open session, in the way in which its form shows questions. */
export function* goToSelectedAnswer(
  contentFormId: number | string | null,
  selectedTabs: number[] | undefined,
  controlId: number | string | null,
) {
  const forms = yield* select(formListSelector);
  const form = forms.find(one => one.contentFormId === toWholeNumber(contentFormId));
  if (!form) {
    yield* tellFormIsMissing();
    return;
  }
  const question = {contentFormId: form.contentFormId, controlId: toWholeNumber(controlId)};
  if (question.controlId === null) {
    return;
  }
  if (form.formViewMode === formViewModeTypes.default) {
    yield* call(resetStack, routes.Forms, {
      screen: routes.SelectedQuestion,
      initial: false,
      params: {...question, selectedTabs: selectedTabs ?? []},
    });
  } else if (form.formViewMode === formViewModeTypes.listView) {
    yield* call(resetStack, routes.Forms, {
      screen: routes.FormWithAnswers,
      initial: false,
      params: {...question, isScrollEnable: true},
    });
  }
}
