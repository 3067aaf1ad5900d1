import {useEffect, useEffectEvent, useRef} from 'react';
import {files} from '../files/index.web';
import {showDocument} from './showDocument.web';
import type {PdfViewProps} from './types';

/** A document to scroll. Its pages are drawn as they come into sight. */
const PdfView = ({path, page, onError}: PdfViewProps) => {
  const box = useRef<HTMLDivElement>(null);
  const fail = useEffectEvent(onError);
  useEffect(() => {
    const closing = new AbortController();
    const open = async () => {
      const address = await files.displayAddress(path);
      if (box.current && !closing.signal.aborted) {
        await showDocument(box.current, address, page, closing.signal);
      }
    };
    open().catch(error => closing.signal.aborted || fail(error));
    return () => closing.abort();
  }, [path, page]);
  return <div ref={box} style={{flex: 1, overflow: 'auto', backgroundColor: '#E1E5E9'}} />;
};

export {PdfView as default};
