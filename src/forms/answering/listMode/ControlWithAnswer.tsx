import {StyleSheet, View} from 'react-native';
import {Indicator} from '@/forms/widgets/Indicator';
import {QuestionControl} from '@/forms/widgets/QuestionControl';
import type {QuestionProps} from '@/forms/widgets/question';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {writeAnswerTime} from '../answerTimes';
import {FormLabelIcons, type FormLabelIconsProps} from '../FormLabelIcons';

type ControlWithAnswerProps = FormLabelIconsProps &
  Omit<QuestionProps, 'answer' | 'formLabelIcons'> & {
    start: QuestionProps['answer'];
    createdOn?: string;
    status?: number;
    onChangeText: (text: string) => void;
  };

export const ControlWithAnswer = ({
  start,
  createdOn,
  status,
  isInfoAvailable,
  isAnswersListAvailable,
  openQuestionInfo,
  openAnswersList,
  ...question
}: ControlWithAnswerProps) => (
  <View style={[styles.row, question.disabled && styles.disabled]}>
    <Indicator status={status} style={styles.dot} />
    <View style={styles.content}>
      <QuestionControl
        {...question}
        answer={start}
        formLabelIcons={
          <FormLabelIcons
            isInfoAvailable={isInfoAvailable}
            isAnswersListAvailable={isAnswersListAvailable}
            openQuestionInfo={openQuestionInfo}
            openAnswersList={openAnswersList}
          />
        }
      />
      {Boolean(createdOn) && <Text style={styles.time}>{writeAnswerTime(createdOn)}</Text>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingVertical: 12,
    paddingRight: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
    backgroundColor: palette.surface,
  },
  disabled: {backgroundColor: '#F6F6F6'},
  dot: {width: 40, height: 44},
  content: {flex: 1, gap: 6},
  time: {textAlign: 'right', color: palette.inactive},
});
