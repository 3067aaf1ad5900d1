import {createContext, type ReactNode, useContext} from 'react';
import type {UseFoldersProps} from '@/folders';
import type {SessionsFolder} from '../state/sessionListRecords';

const FoldersPropsContext = createContext<UseFoldersProps<SessionsFolder> | null>(null);

type ProviderProps = {value: UseFoldersProps<SessionsFolder>; children?: ReactNode};

/** Hands the place in the folders, which the screen keeps, to the lists on it. */
export const FoldersPropsProvider = ({value, children}: ProviderProps) => (
  <FoldersPropsContext value={value}>{children}</FoldersPropsContext>
);

export const useFoldersProps = () => {
  const foldersProps = useContext(FoldersPropsContext);
  if (!foldersProps) {
    throw new Error('There is no FoldersPropsProvider above');
  }
  return foldersProps;
};
