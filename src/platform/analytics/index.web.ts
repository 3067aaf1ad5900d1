import {noteForControlPage} from '../deviceChannel/index.web';
import type {Analytics} from './types';

/** Nobody counts how a browser uses the app; that a phone would, the control page shows. */
export const analytics: Analytics = {
  enable: async () => noteForControlPage('analytics', {isEnabled: true}),
};
