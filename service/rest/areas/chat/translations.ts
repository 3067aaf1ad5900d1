import type {Area} from '../../calls';
import {Refusal} from '../../refusal';
import {findMessage} from './messages';

const languages: Record<string, string> = {
  de: 'German',
  es: 'Spanish',
  fr: 'French',
  pl: 'Polish',
  uk: 'Ukrainian',
};

/** Nobody translates here: each text gets its language's mark. */
export const translationCalls: Area = ({tenant}) => {
  tenant.get('/api/chatmessage/translate/languages', () => languages);

  tenant.post('/api/chatmessage/translate', call => {
    const {messageId, targetLanguage} = call.body;
    const {text} = findMessage(call, messageId);
    if (!languages[targetLanguage]) {
      throw new Refusal(400, 'This language is not known.');
    }
    return `[${targetLanguage}] ${text}`;
  });
};
