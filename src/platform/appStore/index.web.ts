/*
 * Answers the store's questions in a browser from the local service, with a fresh request for each
 * call.
 */
import {appInfo} from '../appInfo/index.web';
import {serviceAddresses} from '../serviceAddresses/index.web';
import type {AppStore} from './types';
import {isNewer} from './version';

/** The local service's control page says what the store would know. */
const readStore = async (): Promise<{version: string; pageAddress: string}> => {
  const answer = await fetch(`${serviceAddresses.apiHost}/control/store?client`);
  // `fetch` also resolves for an error status, whose body would otherwise be read as the store's
  // record.
  if (!answer.ok) {
    throw new Error(`The store was answered with status ${answer.status}`);
  }
  return answer.json();
};

export const appStore: AppStore = {
  // Empty text becomes null too, which means no page.
  getPageAddress: async () => (await readStore()).pageAddress || null,
  isNewerVersionAvailable: async () => isNewer((await readStore()).version, appInfo.version),
};
