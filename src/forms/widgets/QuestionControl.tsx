import {type QuestionControlProps, questionKinds} from './questionKinds';

/** What answers a question of its kind. */
export const QuestionControl = (question: QuestionControlProps) => {
  const Control = questionKinds[question.control.type]?.Control;
  return Control ? <Control {...question} /> : null;
};
