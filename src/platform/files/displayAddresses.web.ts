import {fileAt, pathParts} from './fileStore.web';

/** One address for each shown file: the browser keeps what an address names until it is given up. */
const addresses = new Map<string, Promise<string>>();

const keyOf = (path: string) => pathParts(path).join('/');

export const displayAddressOf = (path: string) => {
  const key = keyOf(path);
  const known = addresses.get(key);
  if (known) {
    return known;
  }
  const address = fileAt(path).then(file => URL.createObjectURL(file));
  addresses.set(key, address);
  address.catch(() => addresses.delete(key));
  return address;
};

/** The file, or all that is in the folder, is another one now or gone. */
export const releaseAddresses = (path: string) => {
  const changed = keyOf(path);
  for (const [key, address] of addresses) {
    if (key === changed || key.startsWith(`${changed}/`)) {
      addresses.delete(key);
      address.then(URL.revokeObjectURL, () => undefined);
    }
  }
};
