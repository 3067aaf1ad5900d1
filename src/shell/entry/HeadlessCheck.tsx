import {App} from './App';

/** The phone also starts the app unseen, to deliver a message: then there is nothing to draw. */
export const HeadlessCheck = ({isHeadless, rootTag}: {isHeadless?: boolean; rootTag?: number}) =>
  isHeadless ? null : <App rootTag={rootTag} />;
