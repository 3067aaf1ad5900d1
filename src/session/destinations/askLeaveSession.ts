import {askUser} from '@/core/helpers/askUser';

/** Before another session opens: there is only one at a time. */
export const askLeaveSession = () =>
  askUser({title: 'Leave session', message: 'Do you want to leave the current session?'});
