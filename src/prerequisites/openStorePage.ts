import {log} from '@/core/logging/log';
import {configService} from '@/core/services';
import {appStore} from '@/platform/appStore';
import {links} from '@/platform/links';

/** Leads to the app's page in the phone's store, where a newer version waits. */
export const openStorePage = async () => {
  const {iOSAppId, appId} = await configService.get();
  const address = await appStore.getPageAddress({iOSAppId, appId});
  if (!address) {
    throw new Error('The store knows no page of this app');
  }
  await links.open(address);
};

/** For the pages that offer nothing else: whoever sees nothing happen presses again. */
export const updateApp = () =>
  openStorePage().catch(error => log(`Can't open the store: ${error}`));
