import {useEffect, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';
import {unstable_createElement as createElement} from 'react-native-web';
import {files} from '../files/index.web';
import type {ImageElementProps} from './types';

/** A browser's own store of pictures is for its user to empty. */
export const forgetPictures = async () => {};

/** The browser keeps pictures from the network itself, but can't open a file by its path. */
const useDisplayAddress = (uri: string, onError?: () => void) => {
  const isFile = uri.startsWith('file:');
  const [address, setAddress] = useState<{uri: string; shown: string}>();
  const latestOnError = useRef(onError);
  latestOnError.current = onError;
  useEffect(() => {
    let isCurrent = true;
    if (isFile) {
      files.displayAddress(uri).then(
        shown => isCurrent && setAddress({uri, shown}),
        () => isCurrent && latestOnError.current?.(),
      );
    }
    return () => {
      isCurrent = false;
    };
  }, [uri, isFile]);
  if (!isFile) {
    return uri;
  }
  return address?.uri === uri ? address.shown : undefined;
};

export const ImageElement = ({
  source,
  style,
  fit = 'cover',
  blurRadius,
  label = '',
  onLoad,
  onError,
}: ImageElementProps) => {
  const uri = typeof source === 'object' ? source.uri : String(source);
  const src = useDisplayAddress(uri, onError);
  const [brokenSrc, setBrokenSrc] = useState<string>();
  return createElement('img', {
    src,
    alt: label,
    draggable: false,
    // The first screen doesn't wait for pictures of the service, least of all for those below its edge.
    decoding: 'async',
    loading: typeof source === 'string' ? 'lazy' : 'eager',
    style: [
      styles.whole,
      fit === 'cover' ? styles.cover : styles.contain,
      blurRadius !== undefined && {filter: `blur(${blurRadius}px)`},
      style,
      // The browser would draw a torn picture over what stands there instead.
      src !== undefined && src === brokenSrc && styles.broken,
    ],
    onLoad,
    onError: () => {
      setBrokenSrc(src);
      onError?.();
    },
  });
};

const styles = StyleSheet.create({
  // A picture's own size would win over edges that are pinned.
  whole: {width: '100%', height: '100%'},
  cover: {objectFit: 'cover'},
  contain: {objectFit: 'contain'},
  broken: {opacity: 0},
});
