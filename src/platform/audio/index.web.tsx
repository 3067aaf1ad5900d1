/*
 * Renders the browser's `audio` element with the props that the media hook returns.
 */
import {useBrowserMedia} from '../video/useBrowserMedia.web';
import type {MediaProps} from './types';

export const AudioElement = (props: MediaProps) => (
  <audio {...useBrowserMedia<HTMLAudioElement>(props)} />
);
