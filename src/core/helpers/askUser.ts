import {showAlert} from '@/platform/alert';

type Question = {
  title?: string;
  message: string;
  /** True is answered by the first button, false by the second. */
  answers?: [string, string];
};

/** Asks in an alert that only an answer closes. */
export const askUser = ({title = '', message, answers = ['Yes', 'No']}: Question) =>
  new Promise<boolean>(resolve => {
    const [first, second] = answers;
    showAlert(title, message, [
      {text: first, onPress: () => resolve(true)},
      {text: second, onPress: () => resolve(false)},
    ]);
  });
