export type {Resource} from './createResource';
export {DefaultErrorMessage} from './DefaultErrorMessage';
export {Dispensable, ErrorBoundary, ErrorBoundary as default} from './ErrorBoundary';
export {ErrorMessageWithRetry} from './ErrorMessageWithRetry';
export {ErrorSVG} from './ErrorSVG';
export {useResource} from './useResource';
export {withErrorBoundary} from './withErrorBoundary';
