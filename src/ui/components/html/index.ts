export {HtmlViewerContainer} from './HtmlViewerContainer';
export {HyperlinkText} from './HyperlinkText';
