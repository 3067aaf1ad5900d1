export {AudioPlayerContainer} from './AudioPlayerContainer';
export {VideoPlayerContainer} from './VideoPlayerContainer';
