export type {Resource} from './createResource';
export {DefaultErrorMessage} from './DefaultErrorMessage';
export {Dispensable, ErrorBoundary} from './ErrorBoundary';
export {ErrorMessageWithRetry} from './ErrorMessageWithRetry';
export {useResource} from './useResource';
export {withErrorBoundary} from './withErrorBoundary';
