/*
 * Draws the naming questions in a scrolling column, with the submit button in a bar below. It
 * holds no answers itself: each change goes up with its form and the control's index, and comes
 * back in the forms list. The button works only when the parent passes onSubmit.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ControlAnswer} from '@/core/records/answer';
import type {FormCondition} from '@/core/records/form';
import {QuestionControl} from '@/forms/widgets/QuestionControl';
import {RaisedButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {Spinner} from '@/ui/components/layout/Spinner';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import type {NameConventionForm} from './nameConventionForm';

/**
 * The index counts in the form's controls and answers alike. Conditions come from the question
 * along with the answer and help to choose the form that follows.
 */
type ChangeAnswer = (
  form: NameConventionForm,
  controlIndex: number,
  answer: ControlAnswer,
  conditions?: FormCondition[],
) => void;

type SessionNameConventionViewProps = {
  forms: NameConventionForm[];
  /**
   * Forms that are already here stay visible above the spinner while another is awaited.
   */
  isLoading: boolean;
  changeAnswer: ChangeAnswer;
  buttonTitle: string;
  /** Missing until every question has its answer. */
  onSubmit?: () => void;
  isSubmitting?: boolean;
  refusal?: string;
};

/**
 * Controls and answers are parallel lists, so their order must stay the same. The whole form goes
 * back with a change, because the parent needs its id, controls and path.
 */
const FormSNC = ({form, changeAnswer}: {form: NameConventionForm; changeAnswer: ChangeAnswer}) =>
  form.controls.map((control, index) => (
    <View key={control.controlId} style={styles.question}>
      <QuestionControl
        control={control}
        answer={form.answers[index]}
        submitOnChange
        onChange={(answer, conditions) => changeAnswer(form, index, answer, conditions)}
      />
    </View>
  ));

/**
 * With "handled", a tap on a question counts even while the keyboard is open, instead of just
 * closing it. The bar lies outside the ScrollView, so the button and a refusal stay in view
 * however long the questions are.
 */
export const SessionNameConvention = ({
  forms,
  isLoading,
  changeAnswer,
  buttonTitle,
  onSubmit,
  isSubmitting,
  refusal,
}: SessionNameConventionViewProps) => {
  // Added to the bar's own padding to keep the button clear of the screen's edge: an inset of 34
  // gives 46.
  const {bottom} = useInsets();
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.questions}>
        <ColumnView>
          {forms.map(form => (
            <FormSNC key={form.formId} form={form} changeAnswer={changeAnswer} />
          ))}
          {isLoading && <Spinner style={styles.spinner} />}
        </ColumnView>
      </ScrollView>
      <View style={[styles.bar, {paddingBottom: bottom + 12}]}>
        {refusal && (
          <Text role="alert" accessibilityLiveRegion="polite" style={styles.refusal}>
            {refusal}
          </Text>
        )}
        <RaisedButton
          title={buttonTitle}
          onPress={onSubmit}
          disabled={!onSubmit}
          loading={isSubmitting}
        />
      </View>
    </>
  );
};

/**
 * flexGrow lets short content fill the height and long content run past it and scroll. On wide
 * screens the bar stops at 600 and is centred.
 */
const styles = StyleSheet.create({
  questions: {flexGrow: 1},
  question: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
  spinner: {padding: 40},
  bar: {
    width: '100%',
    maxWidth: 600,
    alignSelf: 'center',
    gap: 10,
    paddingTop: 12,
    paddingHorizontal: 16,
  },
  refusal: {textAlign: 'center', color: palette.danger},
});
