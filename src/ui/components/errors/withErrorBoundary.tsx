import type {ComponentType} from 'react';
import {ErrorBoundary} from './ErrorBoundary';

/** Puts a whole screen inside an error boundary that reports what it catches. */
export const withErrorBoundary = <Props extends object>(Screen: ComponentType<Props>) => {
  const WithErrorBoundary = (props: Props) => (
    <ErrorBoundary withLogs>
      <Screen {...props} />
    </ErrorBoundary>
  );
  const name = Screen.displayName || Screen.name || 'Component';
  WithErrorBoundary.displayName = `WithErrorBoundary(${name})`;
  return WithErrorBoundary;
};
