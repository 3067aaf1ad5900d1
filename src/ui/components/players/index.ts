export {AudioPlayerContainer} from './AudioPlayerContainer';
export {takeSound} from './takeSound';
export {VideoPlayerContainer} from './VideoPlayerContainer';
