import {type ReactNode, Suspense} from 'react';
import {ErrorBoundary, ErrorMessageWithRetry} from '@/ui/components/errors';
import {Spinner} from '@/ui/components/layout/Spinner';

type RemoteListBoundaryProps = {errorMessage: string; onRetry: () => void; children: ReactNode};

/** Around a list that is still to come: a spinner first, and a way to try again if it can't be drawn. */
export const RemoteListBoundary = ({errorMessage, onRetry, children}: RemoteListBoundaryProps) => (
  <ErrorBoundary
    withLogs
    onRetry={onRetry}
    renderFallback={retry => <ErrorMessageWithRetry message={errorMessage} onRety={retry} />}
  >
    <Suspense fallback={<Spinner />}>{children}</Suspense>
  </ErrorBoundary>
);
