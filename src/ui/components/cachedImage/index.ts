export {default} from './CachedImage';
