/*
 * Lays out the screen of one question: a header, a scrolling area with the control and the preview
 * of its page, and a bottom bar with the submit button. It stores no answer: changes leave through
 * onChange, and the parent does the submitting. The choice of pages sits in the bottom bar or, in
 * a low window, in the scrolling area.
 */
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import type {BackupAnswer} from '@/core/records/answer';
import type {SessionPage} from '@/core/records/page';
import {QuestionControl} from '@/forms/widgets/QuestionControl';
import type {QuestionProps} from '@/forms/widgets/question';
import {RaisedButton} from '@/ui/components/buttons/plainButtons';
import Text from '@/ui/components/display/Text';
import {SessionHeader} from '@/ui/components/headers';
import {GiveWayToKeyboard, UPRIGHT_HEIGHT} from '@/ui/components/layout/GiveWayToKeyboard';
import {KeyboardAvoidingWrapper} from '@/ui/components/layout/KeyboardAvoidingWrapper';
import {palette} from '@/ui/theme/palette';
import {writeAnswerTime} from '../answerTimes';
import {FormLabelIcons, type FormLabelIconsProps} from '../FormLabelIcons';
import {PagePanelContainer, type PagePanelProps} from '../pagesPanel/PagePanelContainer';
import {SelectedPreview} from './SelectedPreview';

/**
 * The props that are merely passed on take their types from the components that receive them, so
 * both sides stay in step.
 */
type SelectedQuestionProps = FormLabelIconsProps &
  PagePanelProps &
  Pick<QuestionProps, 'control' | 'disabled' | 'isControlOnReview' | 'onChange'> & {
    formName: string;
    /** The user's answer so far. Without a time it wasn't submitted. */
    answer?: Pick<BackupAnswer, 'value' | 'optionIds' | 'createdOn'>;
    /** The answer is given on it. */
    page?: SessionPage;
    /**
     * Gets no answer from here: whoever passes it has to know the current one from onChange.
     */
    submit: () => void;
  };

/** The choice of pages leaves no room for a text above the keyboard of a window less high. */
const ROOMY_HEIGHT = 700;

/**
 * Whatever isn't named in the parameters is gathered in question and spread on QuestionControl. A
 * prop added to the type goes there as well, unless it is taken out here.
 */
export const SelectedQuestion = ({
  formName,
  answer,
  page,
  submit,
  openFolder,
  isInfoAvailable,
  isAnswersListAvailable,
  openQuestionInfo,
  openAnswersList,
  ...question
}: SelectedQuestionProps) => {
  // Held sideways, a phone has no room for the pages beside the question: they scroll with it.
  const isSideways = useWindowDimensions().height < UPRIGHT_HEIGHT;
  // One element, shown in exactly one of two places. When the phone is turned it gets another
  // parent, so React mounts the panel anew and state held in it, such as the open sheet, starts
  // over.
  const pages = <PagePanelContainer openFolder={openFolder} />;
  // GiveWayToKeyboard surrounds the pages alone, so the submit button stays outside it. In the
  // scrolling area a tap on a button works at once while the keyboard is open, and a tap beside it
  // closes the keyboard.
  return (
    <KeyboardAvoidingWrapper style={styles.screen}>
      <SessionHeader title="Question" subTitle={formName} goBack={goBack} />
      <ScrollView
        style={styles.area}
        contentContainerStyle={styles.answering}
        keyboardShouldPersistTaps="handled"
      >
        <QuestionControl
          {...question}
          answer={answer}
          submitOnChange
          formLabelIcons={
            <FormLabelIcons
              isInfoAvailable={isInfoAvailable}
              isAnswersListAvailable={isAnswersListAvailable}
              openQuestionInfo={openQuestionInfo}
              openAnswersList={openAnswersList}
            />
          }
        />
        {Boolean(answer?.createdOn) && (
          <Text style={styles.time}>{writeAnswerTime(answer?.createdOn)}</Text>
        )}
        {isSideways && <View style={styles.scrolledPages}>{pages}</View>}
        <SelectedPreview page={page} />
      </ScrollView>
      <View style={styles.bottom}>
        {!isSideways && <GiveWayToKeyboard roomyHeight={ROOMY_HEIGHT}>{pages}</GiveWayToKeyboard>}
        <RaisedButton
          title="Submit"
          containerStyle={styles.submit}
          disabled={question.disabled}
          onPress={submit}
        />
      </View>
    </KeyboardAvoidingWrapper>
  );
};

/**
 * The margin of -16 cancels the padding of 16 around the scrolling content, so the pages reach
 * both edges there, as they do in the bottom bar.
 */
const styles = StyleSheet.create({
  screen: {backgroundColor: palette.surface},
  area: {flex: 1},
  answering: {gap: 12, padding: 16},
  // They have a margin of their own.
  scrolledPages: {marginHorizontal: -16},
  time: {textAlign: 'right', color: palette.inactive},
  bottom: {borderTopWidth: 1, borderTopColor: palette.line},
  submit: {paddingVertical: 10, paddingHorizontal: 16},
});
