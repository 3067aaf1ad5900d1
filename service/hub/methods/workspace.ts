import type {HubMethods} from './types';
import {tellOthers} from './types';

/** What clients ask of the hub about the open session itself, its metadata and its map. */
export const workspaceMethods: HubMethods = {
  setpresenter: tellOthers('onPresenterChanged', presenterId => [{presenterId}]),
};
