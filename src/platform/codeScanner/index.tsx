export {CodeCamera as default} from './CodeCamera';
