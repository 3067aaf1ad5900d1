import type {HubMethods} from './types';
import {tellOthers} from './types';

const tellOfPresenter = tellOthers('onPresenterChanged', presenterId => [{presenterId}]);

/** What clients ask of the hub about the open session itself, its metadata and its map. */
export const workspaceMethods: HubMethods = {
  /** Told after the service has made the user the presenter, which not everybody may ask. */
  setpresenter: (call, contentId: number, presenterId: number) => {
    if (call.service.world.workspace.presenters.get(contentId) !== presenterId) {
      throw new Error('The user is not the presenter.');
    }
    return tellOfPresenter(call, contentId, presenterId);
  },
};
