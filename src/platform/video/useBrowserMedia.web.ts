import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {files} from '../files/index.web';
import type {MediaProps} from './types';

/** Beyond the end of anything: the browser then looks how long the recording is. */
const FAR_AWAY = 1e7;

/** A browser can't load files of the phone by their path. */
const useAddress = (url: string, onError?: (message: string) => void) => {
  const isFile = url.startsWith('file:');
  const [fileAddress, setFileAddress] = useState<string>();
  const latestOnError = useRef(onError);
  latestOnError.current = onError;
  useEffect(() => {
    let isCurrent = true;
    setFileAddress(undefined);
    if (isFile) {
      files.displayAddress(url).then(
        address => isCurrent && setFileAddress(address),
        error => isCurrent && latestOnError.current?.(String(error)),
      );
    }
    return () => {
      isCurrent = false;
    };
  }, [url, isFile]);
  return isFile ? fileAddress : url || undefined;
};

/** What an `audio` or `video` element of a browser needs to play and report. */
export const useBrowserMedia = <Media extends HTMLMediaElement>({
  url,
  isPaused,
  ref,
  onLoadStart,
  onLoad,
  onProgress,
  onSeek,
  onPause,
  onEnd,
  onError,
}: MediaProps) => {
  const element = useRef<Media>(null);
  const src = useAddress(url, onError);
  // Recordings made in a browser don't say how long they are.
  const isMeasuring = useRef(false);

  const latest = useRef({onError, onPause});
  latest.current = {onError, onPause};
  useEffect(() => {
    if (!src || !element.current) {
      return;
    }
    if (isPaused) {
      element.current.pause();
      return;
    }
    const media = element.current;
    if (media.error) {
      media.load();
    }
    media.play().catch((error: Error) => {
      if (error.name === 'NotAllowedError') {
        // Browsers play nothing aloud that nobody has pressed for.
        latest.current.onPause?.();
      } else if (error.name !== 'AbortError' && !media.error) {
        // A pause before the sound has begun is no failure, and a broken file reports itself.
        latest.current.onError?.(error.message);
      }
    });
  }, [src, isPaused]);

  useImperativeHandle(ref, () => ({
    seek: position => {
      if (element.current) {
        element.current.currentTime = position;
      }
    },
  }));

  const reportLength = (media: Media) => {
    if (Number.isFinite(media.duration)) {
      if (isMeasuring.current) {
        isMeasuring.current = false;
        media.currentTime = 0;
      }
      onLoad?.(media.duration);
    } else if (!isMeasuring.current) {
      isMeasuring.current = true;
      media.currentTime = FAR_AWAY;
    }
  };

  // A quick file can be loaded before the element has its listeners, which would report the length.
  const latestReportLength = useRef(reportLength);
  latestReportLength.current = reportLength;
  useEffect(() => {
    if (src && element.current && element.current.readyState >= HTMLMediaElement.HAVE_METADATA) {
      latestReportLength.current(element.current);
    }
  }, [src]);

  return {
    ref: element,
    src,
    preload: 'metadata',
    onLoadStart: () => {
      isMeasuring.current = false;
      onLoadStart?.();
    },
    onDurationChange: () => element.current && reportLength(element.current),
    onTimeUpdate: () => {
      if (element.current && !isMeasuring.current) {
        onProgress?.(element.current.currentTime, element.current.duration);
      }
    },
    onSeeked: () => {
      if (element.current && !isMeasuring.current) {
        onSeek?.(element.current.currentTime);
      }
    },
    onPause: () => !isMeasuring.current && onPause?.(),
    onEnded: () => !isMeasuring.current && onEnd?.(),
    onError: () => onError?.(element.current?.error?.message || 'The file could not be loaded'),
  };
};
