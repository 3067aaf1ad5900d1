import {noteForControlPage} from '../deviceChannel/index.web';
import {files} from '../files/index.web';
import type {Sharing} from './types';

/** Where a phone opens its share sheet, a browser downloads the file. */
export const sharing: Sharing = {
  shareFile: async (path, texts) => {
    const link = document.createElement('a');
    const name = path.slice(path.lastIndexOf('/') + 1);
    // An own copy in memory: the caller may remove the file while the browser still saves it.
    const content = await (await fetch(await files.displayAddress(path))).blob();
    const address = URL.createObjectURL(content);
    link.href = address;
    link.download = name;
    link.click();
    setTimeout(() => URL.revokeObjectURL(address), 60_000);
    noteForControlPage('fileShared', {name, ...texts});
  },
};
