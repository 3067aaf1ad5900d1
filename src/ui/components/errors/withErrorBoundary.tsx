import {NavigationContext} from '@react-navigation/native';
import {type ComponentType, use, useEffect} from 'react';
import {DefaultErrorMessage} from './DefaultErrorMessage';
import {ErrorBoundary} from './ErrorBoundary';

/** A tab stays when the user leaves it: each visit is another try. */
const ErrorUntilNextVisit = ({retry}: {retry: () => void}) => {
  const navigation = use(NavigationContext);
  useEffect(() => navigation?.addListener('focus', retry), [navigation, retry]);
  return <DefaultErrorMessage />;
};

/** Puts a whole screen inside an error boundary that reports what it catches. */
export const withErrorBoundary = <Props extends object>(Screen: ComponentType<Props>) => {
  const WithErrorBoundary = (props: Props) => (
    <ErrorBoundary withLogs renderFallback={retry => <ErrorUntilNextVisit retry={retry} />}>
      <Screen {...props} />
    </ErrorBoundary>
  );
  const name = Screen.displayName || Screen.name || 'Component';
  WithErrorBoundary.displayName = `WithErrorBoundary(${name})`;
  return WithErrorBoundary;
};
