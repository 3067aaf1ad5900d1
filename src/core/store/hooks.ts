/*
 * Binds the react-redux hooks to the types of this store, so that components needn't name them.
 */
import type {Dispatch, UnknownAction} from '@reduxjs/toolkit';
import {useDispatch, useSelector, useStore} from 'react-redux';
import type {RootState} from './rootReducer';

/**
 * Typed for plain actions only: a thunk doesn't compile here.
 */
export const useAppDispatch = useDispatch.withTypes<Dispatch<UnknownAction>>();
export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppStore = useStore.withTypes<
  {getState: () => RootState} & ReturnType<typeof useStore>
>();
