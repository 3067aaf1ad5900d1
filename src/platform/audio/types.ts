export type {MediaHandle, MediaProps} from '../video/types';
