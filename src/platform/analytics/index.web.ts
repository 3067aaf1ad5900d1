import {noteForControlPage} from '../deviceChannel/index.web';
import type {Analytics} from './types';

/** Nothing is counted in a browser: the control page shows what a phone would report. */
export const analytics: Analytics = {
  enable: async () => noteForControlPage('analytics', {isEnabled: true}),
};
