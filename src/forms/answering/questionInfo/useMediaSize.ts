import {useEffect, useState} from 'react';
import {Image} from 'react-native';
import {files} from '@/platform/files';

const unknown = {width: 300, height: 300};

const measure = async (address: string) => {
  const shown = address.startsWith('file:') ? await files.displayAddress(address) : address;
  // Browsers know only the form with two handlers.
  return new Promise<typeof unknown>((resolve, reject) => {
    Image.getSize(shown, (width, height) => resolve({width, height}), reject);
  });
};

/** Of a picture on the phone or elsewhere. */
export const useMediaSize = (address?: string) => {
  const [size, setSize] = useState(unknown);
  useEffect(() => {
    let isCurrent = true;
    if (address) {
      measure(address).then(
        found => isCurrent && setSize(found),
        error => console.warn('A picture has no size', error),
      );
    }
    return () => {
      isCurrent = false;
    };
  }, [address]);
  return size;
};
