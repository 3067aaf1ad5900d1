import {type ReactNode, Suspense} from 'react';
import {ErrorBoundary} from '@/ui/components/errors';

type ReaderProps<Data> = {getData: () => Data; children: (data: Data) => ReactNode};

const Reader = <Data,>({getData, children}: ReaderProps<Data>) => children(getData());

type SuspenderProps<Data> = ReaderProps<Data> & {
  fallback: ReactNode;
  errorFallback: (retry: () => void) => ReactNode;
  onRetry: () => void;
};

/** Draws what is still to come, or something in its place. */
export const Suspender = <Data,>({
  fallback,
  errorFallback,
  onRetry,
  ...reader
}: SuspenderProps<Data>) => (
  <ErrorBoundary renderFallback={errorFallback} onRetry={onRetry}>
    <Suspense fallback={fallback}>
      <Reader {...reader} />
    </Suspense>
  </ErrorBoundary>
);
