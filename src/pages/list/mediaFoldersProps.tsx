import {createContext, useContext} from 'react';
import type {ContentFolder} from '@/core/records/mediaFolder';
import type {UseFoldersProps} from '@/folders';

const MediaFoldersPropsContext = createContext<UseFoldersProps<ContentFolder> | null>(null);

/** Hands the place in the folders, which the list keeps, to all that stands on it. */
export const MediaFoldersPropsProvider = MediaFoldersPropsContext.Provider;

export const useMediaFoldersProps = () => useContext(MediaFoldersPropsContext);
