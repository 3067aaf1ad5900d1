import {onDeviceEvent} from '../deviceChannel/index.web';
import type {SetUpBackgroundTasks} from './types';

export const setUpBackgroundTasks: SetUpBackgroundTasks = ({onMessage}) => {
  onDeviceEvent('push', ({message, how}) => {
    if (how === 'foreground' && !message.title) {
      onMessage(message).catch(error => console.warn('A silent push failed', error));
    }
  });
};
