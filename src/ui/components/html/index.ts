export {HtmlViewerContainer} from './HtmlViewerContainer';
export {HyperlinkText} from './HyperlinkText';
export {hyperlinkTextStyles} from './hyperlinkTextStyles';
