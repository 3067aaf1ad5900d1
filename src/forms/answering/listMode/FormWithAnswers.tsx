import {useEffect, useRef} from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewInstance,
} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import type {BackupAnswer, QuestionStatus} from '@/core/records/answer';
import {reviewDisabledControlIdsByTabSelector} from '@/core/selectors/reviewSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {ActionControlsList} from '@/forms/actions/ActionControlsList';
import {type FormElement, getElementKey, isCounter} from '@/forms/backup/backupReaders';
import {CounterControlContainer} from '@/forms/widgets/counters/CounterControlContainer';
import {SessionHeader} from '@/ui/components/headers';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {KeyboardAvoidingWrapper} from '@/ui/components/layout/KeyboardAvoidingWrapper';
import {useFieldInSight} from '@/ui/hooks/useFieldInSight';
import {palette} from '@/ui/theme/palette';
import {FormTitleRow} from '../filter/FormTitleRow';
import {isOutdated} from '../isOutdated';
import {SelectedFormMenuContainer} from '../menu/SelectedFormMenuContainer';
import {ControlWithAnswerContainer, type QuestionSurroundings} from './ControlWithAnswerContainer';
import {SubmitBar} from './SubmitBar';

type FormWithAnswersProps = {
  surroundings: QuestionSurroundings;
  formTitle: string;
  formsTitle: string;
  elements: FormElement[];
  statuses: ReadonlyMap<number, QuestionStatus>;
  answers: ReadonlyMap<number, BackupAnswer>;
  countersValues: ReadonlyMap<number, number>;
  /** The question to scroll to. */
  soughtId?: number;
  /** After a while a question has to be answered anew. */
  areOldAnswersHidden: boolean;
  isConfirmationAvailable: boolean;
  isSubmitAvailable: boolean;
  submit: () => void;
};

/** The rows need a moment to take their places. */
const LAYOUT_TIME = 100;

export const FormWithAnswers = ({
  surroundings,
  formTitle,
  formsTitle,
  elements,
  statuses,
  answers,
  countersValues,
  soughtId,
  areOldAnswersHidden,
  isConfirmationAvailable,
  isSubmitAvailable,
  submit,
}: FormWithAnswersProps) => {
  const {form, unsent} = surroundings;
  const tabsUnderReview = useAppSelector(reviewDisabledControlIdsByTabSelector);
  const list = useRef<ScrollViewInstance>(null);
  const rows = useRef<ViewInstance>(null);
  const soughtRow = useRef<ViewInstance>(null);
  useFieldInSight(list, rows);

  // An answer of somebody else changes no row's place, and must not take the user away from the others.
  const rowOrder = elements.map(getElementKey).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows move the one that is sought
  useEffect(() => {
    if (soughtId === undefined) {
      return;
    }
    const timer = setTimeout(() => {
      if (rows.current && soughtRow.current) {
        soughtRow.current.measureLayout(rows.current, (_, y) => list.current?.scrollTo({y}));
      } else {
        list.current?.scrollTo({y: 0});
      }
    }, LAYOUT_TIME);
    return () => clearTimeout(timer);
  }, [soughtId, rowOrder]);

  return (
    <KeyboardAvoidingWrapper style={styles.screen}>
      <SessionHeader
        title={form.formName}
        applyTitleFormating={false}
        subTitle={formsTitle}
        goBack={goBack}
        rightComponent={<SelectedFormMenuContainer form={form} unsent={unsent} />}
      />
      <ScrollView ref={list} style={styles.list} keyboardShouldPersistTaps="handled">
        <View ref={rows}>
          <FormTitleRow title={formTitle} />
          {elements.length === 0 && form.actionControls.length === 0 && (
            <EmptyListText text={`No ${formTitle} answers found`} />
          )}
          {elements.map(element => {
            if (isCounter(element)) {
              return (
                <CounterControlContainer
                  key={element.counterId}
                  control={element}
                  countersValuesMap={countersValues}
                />
              );
            }
            const answer = answers.get(element.controlId);
            const isHidden = areOldAnswersHidden && isOutdated(answer);
            return (
              <View
                key={element.controlId}
                ref={element.controlId === soughtId ? soughtRow : undefined}
              >
                <ControlWithAnswerContainer
                  control={element}
                  answer={isHidden ? undefined : answer}
                  status={statuses.get(element.controlId)?.status}
                  isControlOnReview={tabsUnderReview.has(element.controlId)}
                  surroundings={surroundings}
                />
              </View>
            );
          })}
        </View>
        <ActionControlsList actionControls={form.actionControls} />
      </ScrollView>
      <SubmitBar
        unsent={unsent}
        isAvailable={isSubmitAvailable}
        submit={submit}
        confirmedFormId={isConfirmationAvailable ? form.contentFormId : undefined}
      />
    </KeyboardAvoidingWrapper>
  );
};

const styles = StyleSheet.create({
  screen: {backgroundColor: palette.surface},
  list: {flex: 1},
});
