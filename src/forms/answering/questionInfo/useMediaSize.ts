import {useEffect, useState} from 'react';
import {Image} from 'react-native';
import {files} from '@/platform/files';

const unknown = {width: 300, height: 300};

/** Of a picture on the phone or elsewhere. */
export const useMediaSize = (address?: string) => {
  const [size, setSize] = useState(unknown);
  useEffect(() => {
    let isCurrent = true;
    const measure = async (measured: string) => {
      const isFile = measured.startsWith('file:');
      const found = await Image.getSize(isFile ? await files.displayAddress(measured) : measured);
      if (isCurrent) {
        setSize(found);
      }
    };
    if (address) {
      measure(address).catch(error => console.warn('A picture has no size', error));
    }
    return () => {
      isCurrent = false;
    };
  }, [address]);
  return size;
};
