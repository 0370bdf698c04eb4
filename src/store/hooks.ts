/** How screens read slices and dispatch. */
import {useDispatch, useSelector, useStore} from 'react-redux';
import type {AppDispatch, AppStore, RootState} from './rootReducer';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
/** For what is read when something happens; a selector would draw its component anew with each change. */
export const useAppStore = useStore.withTypes<AppStore>();
