import {noteForControlPage} from '../deviceChannel/index.web';
import type {SaveToGallery} from './types';

/** A browser has no gallery to which a page may add. */
export const saveToGallery: SaveToGallery = async path =>
  noteForControlPage('gallery', path.split('/').at(-1));
