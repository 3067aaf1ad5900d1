import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {ActivityIndicator, StyleSheet} from 'react-native';
import {files} from '../files/index.web';
import {showDocument} from './showDocument.web';
import type {PdfViewProps} from './types';

/** A document to scroll and enlarge. Its pages are drawn as they come into sight. */
const PdfView = ({path, page, onError}: PdfViewProps) => {
  const box = useRef<HTMLDivElement>(null);
  const [isLoading, setIsLoading] = useState(true);
  const fail = useEffectEvent(onError);
  useEffect(() => {
    const closing = new AbortController();
    const open = async () => {
      const address = await files.displayAddress(path);
      if (box.current && !closing.signal.aborted) {
        await showDocument(box.current, address, page, closing.signal);
        setIsLoading(false);
      }
    };
    open().catch(error => closing.signal.aborted || fail(error));
    return () => closing.abort();
  }, [path, page]);
  return (
    <>
      <div
        ref={box}
        style={{
          flex: 1,
          overflow: 'auto',
          backgroundColor: '#E1E5E9',
          // One finger scrolls; left to itself, the browser would enlarge the whole app for two.
          touchAction: 'pan-x pan-y',
        }}
      />
      {isLoading && (
        <ActivityIndicator
          size="large"
          color="#000"
          accessibilityLabel="Loading"
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  );
};

export {PdfView as default};
