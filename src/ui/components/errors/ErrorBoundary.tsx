import {Component, type ErrorInfo, type ReactNode} from 'react';
import {appError} from '@/core/actions/appActions';
import {error as logError} from '@/core/logging/log';
import {useAppDispatch} from '@/core/store/hooks';
import {toError} from '@/core/store/workflows';
import {DefaultErrorMessage} from './DefaultErrorMessage';

type ErrorBoundaryProps = {
  children?: ReactNode;
  renderFallback?: (retry: () => void) => ReactNode;
  /** Called before the children are drawn again. Make a new resource here, or the same error shows. */
  onRetry?: () => void;
  /** Logs and reports what was caught. */
  withLogs?: boolean;
};

type ConnectedProps = ErrorBoundaryProps & {
  sendAppError: (failure: {name: string; message: string}) => void;
};

class ErrorBoundaryView extends Component<ConnectedProps, {hasError: boolean}> {
  override state = {hasError: false};

  static getDerivedStateFromError() {
    return {hasError: true};
  }

  override componentDidCatch(thrown: unknown, {componentStack}: ErrorInfo) {
    const {withLogs, sendAppError} = this.props;
    if (withLogs) {
      const {name, message} = toError(thrown);
      sendAppError({name, message});
      logError(`${name}: ${message}\nThis error is located at:\n${componentStack}`);
    }
  }

  retry = () => {
    this.props.onRetry?.();
    this.setState({hasError: false});
  };

  override render() {
    const {children, renderFallback} = this.props;
    if (!this.state.hasError) {
      return children;
    }
    return renderFallback ? renderFallback(this.retry) : <DefaultErrorMessage />;
  }
}

/** Keeps a failure that is raised while its children are drawn from taking the whole app down. */
export const ErrorBoundary = (props: ErrorBoundaryProps) => {
  const dispatch = useAppDispatch();
  return <ErrorBoundaryView {...props} sendAppError={failure => dispatch(appError(failure))} />;
};

/** For what may be missing without harm: after a failure nothing shows in its place. */
export const Dispensable = ({children}: {children: ReactNode}) => (
  <ErrorBoundary withLogs renderFallback={() => null}>
    {children}
  </ErrorBoundary>
);
