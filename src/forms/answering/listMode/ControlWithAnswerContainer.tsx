import {useNavigation} from '@react-navigation/native';
import {memo, useState, useSyncExternalStore} from 'react';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import type {BackupAnswer} from '@/core/records/answer';
import type {ContentForm, FormControl} from '@/core/records/form';
import {answerByValue, toStart} from '@/forms/widgets/question';
import {isAnswered} from '../describeAnswer';
import type {UnsentAnswers} from '../unsent/unsentAnswers';
import {ControlWithAnswer} from './ControlWithAnswer';

/** What all questions of the screen share. */
export type QuestionSurroundings = {
  form: ContentForm;
  unsent: UnsentAnswers;
  /** There is one that answers can be given on. */
  hasPage: boolean;
  mayAnswer: boolean;
  isQuestionInfoAvailable: boolean;
  isOfflineMode: boolean;
  /** The question wasn't answered, or there is nothing to answer it on. */
  tellInvalid: () => void;
};

type ControlWithAnswerContainerProps = {
  control: FormControl;
  /** What the phone holds; empty when it is too old to count. */
  answer?: BackupAnswer;
  status?: number;
  isControlOnReview: boolean;
  surroundings: QuestionSurroundings;
};

const getContent = (answer?: Pick<BackupAnswer, 'value' | 'optionIds'>) =>
  JSON.stringify([answer?.value, answer?.optionIds]);

/** One question among all others of its form, with the control that answers it. */
export const ControlWithAnswerContainer = memo(
  ({control, answer, status, isControlOnReview, surroundings}: ControlWithAnswerContainerProps) => {
    const {form, unsent, hasPage, mayAnswer, tellInvalid} = surroundings;
    const {controlId} = control;
    const navigation = useNavigation();
    const isTouched = useSyncExternalStore(unsent.subscribe, () =>
      Boolean(unsent.getGiven(controlId)),
    );

    // The control begins anew with each other answer that arrives, but never under the user's hands.
    // After "Submit" it does so in any case: a text that was emptied wasn't sent, and stands there again.
    const [shown, setShown] = useState(() => {
      const given = unsent.getGiven(controlId);
      return {start: given ? toStart(given) : answer, isTouched, round: 0};
    });
    const start = isTouched ? shown.start : answer;
    if (shown.start !== start || shown.isTouched !== isTouched) {
      const isSubmitted = shown.isTouched && !isTouched;
      setShown({start, isTouched, round: shown.round + Number(isSubmitted)});
    }

    return (
      <ControlWithAnswer
        key={`${shown.round} ${getContent(start)}`}
        control={control}
        start={start}
        createdOn={isTouched ? undefined : answer?.createdOn}
        status={isTouched ? undefined : status}
        disabled={!mayAnswer || isControlOnReview}
        isControlOnReview={isControlOnReview}
        isInfoAvailable={surroundings.isQuestionInfoAvailable && control.info !== null}
        isAnswersListAvailable={!surroundings.isOfflineMode}
        openQuestionInfo={() =>
          navigateToRoute(routes.QuestionInfo, {control, label: control.label})
        }
        openAnswersList={() =>
          navigateToRoute(routes.AnswersListByFormControl, {
            control,
            contentFormId: form.contentFormId,
          })
        }
        onChangeText={text => unsent.set(answerByValue(control, text))}
        onChange={given => {
          // A text field hands its text over when it is left, also by "Back", as its screen slides away.
          if (!navigation.isFocused()) {
            return;
          }
          unsent.set(given);
          if (!isAnswered(given) || !hasPage) {
            tellInvalid();
          }
        }}
      />
    );
  },
);
