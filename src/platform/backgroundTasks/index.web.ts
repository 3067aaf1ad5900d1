import {onDeviceEvent} from '../deviceChannel/index.web';
import type {SetUpBackgroundTasks} from './types';

/** A browser doesn't run this page in the background; the control page plays that it does. */
export const setUpBackgroundTasks: SetUpBackgroundTasks = ({onMessage}) => {
  onDeviceEvent('push', ({message, how}) => {
    if (how === 'background') {
      onMessage(message).catch(error => console.warn('A push in the background failed', error));
    }
  });
};
