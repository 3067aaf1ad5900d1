import {resetAppData} from '@/core/actions/appActions';
import {jitsiDisconnect} from '@/core/actions/conferenceActions';
import {closeSessionSuccess} from '@/core/actions/sessionActions';

/** A call ends with its screen, and never outlives its session or its user's sign-in. */
export const callEnds = [jitsiDisconnect, closeSessionSuccess, resetAppData];
