import {useCallback} from 'react';
import {links} from '@/platform/links';

/** Opens a link in the app that is made for it. Where there is none, nothing happens. */
export const useLinking = () =>
  useCallback(async (link: string) => {
    try {
      if (await links.canOpen(link)) {
        await links.open(link);
      }
    } catch (error) {
      console.warn('A link could not be opened', error);
    }
  }, []);
