import {callNotices} from './callNotices';
import {callScreen} from './callScreen';
import {devices} from './devices';

export const calls = [devices, callScreen, callNotices];
